// Xavo Radovoriz: the words that suggest an emoji (zh). Unicode CLDR (Unicode License) and our own words.
// Made by tools/emoji/build-keywords.
(window.XAVO_EMOJI_KW=window.XAVO_EMOJI_KW||{})["zh"]="0\t⭕\uFE0F0\uFE0F⃣\n00\t🕛\uFE0F🕐\uFE0F🕑\uFE0F🕒\uFE0F🕓\uFE0F🕔\uFE0F🕕\uFE0F🕖\uFE0F\n1\t🕐\uFE0F🕜\uFE0F1\uFE0F⃣\n10\t🕙\uFE0F🕥\uFE0F\n100\t💯\n10:00\t🕙\uFE0F\n10:30\t🕥\uFE0F\n11\t🕚\uFE0F🕦\uFE0F\n11:00\t🕚\uFE0F\n11:30\t🕦\uFE0F\n12\t🕛\uFE0F🕧\uFE0F\n1234\t🔢\n12:00\t🕛\uFE0F\n\
12:30\t🕧\uFE0F\n18禁\t🔞\n1:00\t🕐\uFE0F\n1:30\t🕜\uFE0F\n2\t🕑\uFE0F🕝\uFE0F2\uFE0F⃣\n24 小时\t🏪\n2:00\t🕑\uFE0F\n2:30\t🕝\uFE0F\n3\t🕒\uFE0F🕞\uFE0F3\uFE0F⃣\n3.5英寸\t💾\n30\t🕧\uFE0F🕜\uFE0F🕝\uFE0F🕞\uFE0F🕟\uFE0F🕠\uFE0F🕡\uFE0F🕢\uFE0F\n3:00\t🕒\uFE0F\n3:30\t🕞\uFE0F\n\
4\t🕓\uFE0F🕟\uFE0F4\uFE0F⃣\n4:00\t🕓\uFE0F\n4:30\t🕟\uFE0F\n5\t🕔\uFE0F🕠\uFE0F5\uFE0F⃣\n5:00\t🕔\uFE0F\n5:30\t🕠\uFE0F\n6\t🕕\uFE0F🕡\uFE0F6\uFE0F⃣\n6:00\t🕕\uFE0F\n6:30\t🕡\uFE0F\n7\t🕖\uFE0F🕢\uFE0F7\uFE0F⃣\n7:00\t🕖\uFE0F\n7:30\t🕢\uFE0F\n8\t🕗\uFE0F🕣\uFE0F8\uFE0F⃣\n8 球制桌球\t🎱\n\
8:00\t🕗\uFE0F\n8:30\t🕣\uFE0F\n8号球\t🎱\n9\t🕘\uFE0F🕤\uFE0F9\uFE0F⃣\n9:00\t🕘\uFE0F\n9:30\t🕤\uFE0F\na\t🅰\uFE0F\nab\t🆎\nabc\t🔤\nabcd\t🔠🔡\nab型血\t🆎\natm\t🏧\na型血\t🅰\uFE0F\nb\t🅱\uFE0F\nbb 机\t📟\uFE0F\nb型血\t🅱\uFE0F\ncd\t💿\uFE0F\ncl\t🆑\n\
cl按钮\t🆑\ncool\t🆒\ncool按钮\t🆒\ndna\t🧬\ndvd\t📀\nfree\t🆓\nid\t🪪🆔\nid按钮\t🆔\nkoko\t🈁\nk歌\t🎤\nlgbt\t🌈\nlol\t😆😂\nlolol\t🤣\nm\tⓂ\uFE0F\nmd\t💽\nminidisk\t💽\nmini光盘\t💽\nnew按钮\t🆕\nng\t🆖\nng按钮\t🆖\n\
o\t🅾\uFE0F\no 型血\t🅾\uFE0F\nok\t👌🙆🙆\u200D♂\uFE0F🙆\u200D♀\uFE0F🆗\nok 手势\t👌\nok手势\t🙆\nok手势女\t🙆\u200D♀\uFE0F\nok手势男\t🙆\u200D♂\uFE0F\nok按钮\t🆗\nok绷\t🩹\non\t🔛\non! 箭头\t🔛\no型血\t🅾\uFE0F\no形\t⭕\uFE0F\np\t🅿\uFE0F\n\
pc\t💻\uFE0F🖥\uFE0F\npga\t🏌\uFE0F\nsa\t🈂\uFE0F\nsoon 箭头\t🔜\nsos\t🆘\nsos按钮\t🆘\nsuv\t🚙\nt恤\t👕\nu 型\t🧲\nufo\t👽\uFE0F👾🛸\nup\t🆙\nup按钮\t🆙\nv\t✌\uFE0F\nv 型臂章\t🔰\nvhs\t📼\nvs\t🆚\nvs按钮\t🆚\nv形图案\t🔰\n\
wc\t😻🚽🚻\nwi-fi\t🛜\nwlan\t🛜\nx\t✖\uFE0F❌\uFE0F\nx 射线\t🩻\nx射线\t🩻\n一\t1\uFE0F⃣\n一心多用\t🤹🤹\u200D♂\uFE0F\n一条面包\t🍞\n一杯奶\t🥛\n一杯威士忌\t🥃\n一点\t🕐\uFE0F🤏\n一点半\t🕜\uFE0F\n一点点\t🤏\n一片式\t🩱🩲\n\
一片比萨\t🍕\n一片派\t🥧\n一片蛋糕\t🍰\n一男一女\t👫\n一百分\t💯\n一箭穿心\t💘\n一脚蹬\t🥿\n一言为定\t🤝\n一锅食物\t🍲\n一面老一面嫩的煎蛋\t🍳\n七\t7\uFE0F⃣\n七夕\t🎋\n七夕树\t🎋\n七点\t🕖\uFE0F\n\
七点半\t🕢\uFE0F\n万圣节\t👻🧛🧟🐈\u200D⬛🍫🍬🎃\n万字夹\t📎🖇\uFE0F\n万龙属\t🦕\n三\t3\uFE0F⃣\n三冠\t🏇\n三叉戟\t🧜🔱\n三叉戟徽章\t🔱\n三叶草\t☘\uFE0F\n三日月\t🌒\n三明治\t🥪\n三点\t🕒\uFE0F\n三点半\t🕞\uFE0F\n\
三点式\t👙\n三种\t🤟\n三脚鸡\t🛺\n三角\t📐▶\uFE0F⏭\uFE0F⏯\uFE0F◀\uFE0F⏮\uFE0F\n三角尺\t📐\n三角形\t🔺🔻\n三角旗\t🚩\n三角裤\t🩲\n三蹦子\t🛺\n三轮摩托车\t🛺\n三颗爱心的笑脸\t🥰\n上\t⬆\uFE0F🔼⏫\uFE0F\n上一个\t⏮\uFE0F\n\
上一个音轨按钮\t⏮\uFE0F\n上一曲\t⏮\uFE0F\n上一首\t⏮\uFE0F\n上下\t↕\uFE0F\n上下箭头\t↕\uFE0F\n上下起落\t🪀\n上升\t📈\n上学\t🎒\n上弦月\t🌓🌛\n上扬\t💹\n上涨\t💹📈\n上涨图表\t📈\n上涨趋势线\t📈\n上班\t💼\n\
上衣\t🎽\n上锁\t🔒\uFE0F\n下\t🔽⏬\uFE0F🔻\n下一个\t⏭\uFE0F\n下一个音轨按钮\t⏭\uFE0F\n下一曲\t⏭\uFE0F\n下一首\t⏭\uFE0F\n下弦月\t🌗🌜\uFE0F\n下投\t🫳\n下次吧\t😥\n下跌\t📉\n下跌图表\t📉\n下跌趋势线\t📉\n下跪\t🧎🧎\u200D♂\uFE0F🧎\u200D♀\uFE0F\n\
下跪者\t🧎\n下降\t📉\n下雨\t🌧\uFE0F🌦\uFE0F🌂☔\uFE0F⛱\uFE0F\n下雪\t🌨\uFE0F⛄\uFE0F🛷\n不信任\t🤨\n不允许\t🙅\n不关心\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n不准\t🚫\n不可以\t😲\n不可能\t🤯🙅\n不可说\t🤭\n不吉利\t🐈\u200D⬛\n\
不好意思\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n不安\t😨\n不屑\t😒\n不开心\t🙁🙍🙍\u200D♂\uFE0F🙍\u200D♀\uFE0F🙎🙎\u200D♂\uFE0F🙎\u200D♀\uFE0F\n不懂\t😕\n不收费\t🆓\n不敢置信\t🤨\n不敢苟同\t🙄\n不明飞行物\t🛸\n不服\t😒\n\
不死族\t🧛🧟\n不满\t☹\uFE0F🙍\n不爽\t☹\uFE0F😤😠🤬🙍\n不爽的脸\t😒\n不相信\t🫤\n不知道\t🫴🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n不确定\t😕🫤\n不舒服\t🤮🫦\n不行\t🙅🙅\u200D♂\uFE0F🙅\u200D♀\uFE0F\n不许\t🚫\n不许看\t🙈\n\
不许说\t🙊\n不说\t🤭\n不赞同\t🤨\n不赞成\t👎\uFE0F\n不通过\t🙅\n不高兴\t😒😟🙁☹\uFE0F😞😠🙎\n不高兴的脸\t🙁\n丑小鸭\t🦢\n专家\t🤓\n专注\t😣\n专辑\t💿\uFE0F\n世界\t🌍\uFE0F🌎\uFE0F🌏\uFE0F🌐🗺\uFE0F\n世界地图\t🗺\uFE0F\n\
丘比特\t💘\n东\t➡\uFE0F\n东京\t🗼\n东京塔\t🗼\n东北\t↗\uFE0F\n东南\t↘\uFE0F\n东正教\t☦\uFE0F\n东正教十字架\t☦\uFE0F\n丝带\t🎀🎗\uFE0F\n两个\t‼\uFE0F\n两个人手牵手\t🧑\u200D🤝\u200D🧑\n两个女人\t👭\n两个男人\t👬\n两点\t🕑\uFE0F\n\
两点半\t🕝\uFE0F\n两眼不平\t🥴\n两颗心\t💕\n严禁\t🚫🚳🚭\uFE0F🚯🚷📵🈲\n丧礼\t⚱\uFE0F\n个人电脑\t💻\uFE0F🖥\uFE0F\n中东蔬菜球\t🧆\n中国\t🐉\n中国澳门特别行政区\t🇲🇴\n中国香港特别行政区\t🇭🇰\n\
中小\t◾\uFE0F\n中小 正方形\t◽\uFE0F\n中式外卖\t🥡\n中心\t🫀💠\n中性\t🧒🧑🧑\u200D🦰🧑\u200D🦱🧑\u200D🦳🧑\u200D🦲🧓\n中指\t🖕\n中暑\t🥵\n中止\t🫷🫸\n中秋\t🎑\n中秋节\t🥮\n中等\t🔉◼\uFE0F◻\uFE0F\n中等音量\t🔉\n\
中等音量的扬声器\t🔉\n中非共和国\t🇨🇫\n中音量\t🔉\n中音量扬声器\t🔉\n中餐\t🍴\n串\t🍢🍡\n为什么\t🤌❓\uFE0F❔\uFE0F\n主厨\t🔪\n主意\t💡\n主食\t🍚\n举双手\t🙌\n举手\t🙋✋\uFE0F🙌🙋\u200D♂\uFE0F🙋\u200D♀\uFE0F\n\
举手的人\t🙋\n举拳\t✊\uFE0F\n举白旗\t🏳\uFE0F\n举起\t🤚\n举起张开的手掌\t🖐\uFE0F\n举起手\t✋\uFE0F\n举起手背\t🤚\n举起拳头\t✊\uFE0F\n举起的手\t✋\uFE0F\n举重\t🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F🏋\uFE0F\u200D♀\uFE0F\n举重的人\t🏋\uFE0F\n举重运动员\t🏋\uFE0F\n\
举铁\t🏋\uFE0F\n举黑旗\t🏴\n义肢\t🦾🦿\n乌云蔽日\t⛅\uFE0F\n乌兹别克斯坦\t🇺🇿\n乌贼\t🦑\n乌鸦\t🐦\u200D⬛\n乌龙茶\t🍵\n乌龟\t🐢\n乐器\t🎷🪗🎸🎹🎺🎻🪘🪇\n乐翻了\t🤣\n乐谱\t🎼🎵🎶\n乐队\t🪈\n\
乒乓\t🏓\n乒乓球\t🏓\n乘\t✖\uFE0F❌\uFE0F❎\uFE0F\n乘号\t✖\uFE0F❎\uFE0F\n乘雪橇\t🛷\n九\t9\uFE0F⃣\n九点\t🕘\uFE0F\n九点半\t🕤\uFE0F\n乡村家园\t🏠\uFE0F🏡\n书\t📚\uFE0F📔📕📖📗📘📙\n书包\t🎒\n书呆子\t🤓\n书呆子脸\t🤓\n\
书本\t📕📖📗📘📙📚\uFE0F\n书本合起\t📕\n书签\t🔖📑\n书签页标签\t📑\n书籍\t📚\uFE0F\n乳制品\t🧈\n乳房\t🤱\n乳液\t🧴\n乳液瓶\t🧴\n乳牛\t🐮🐄\n二\t2\uFE0F⃣\n二头肌\t💪\n亏凸月\t🌖\n亏眉月\t🌘\n\
云\t☁\uFE0F🌤\uFE0F🌥\uFE0F🌦\uFE0F🌧\uFE0F🌨\uFE0F🌩\uFE0F🌪\uFE0F\n云彩\t☁\uFE0F\n云朵\t☁\uFE0F\n互联网\t🛜\n五\t5\uFE0F⃣\n五彩纸屑\t🎊\n五彩纸屑球\t🎊\n五指\t✋\uFE0F\n五月节\t🪅\n五点\t🕔\uFE0F\n五点半\t🕠\uFE0F\n五线谱\t🎼🎵🎶\n\
五角星\t⭐\uFE0F\n井盖\t🕳\uFE0F\n亚军\t🥈\n亚洲\t🌏\uFE0F\n亚澳\t🌏\uFE0F\n交叉\t🤞⚔\uFE0F🔀❌\uFE0F\n交叉口\t🚦\n交叉放置的剑\t⚔\uFE0F\n交叉旗\t🎌\n交叉的手指\t🤞\n交叉股骨\t☠\uFE0F\n交警\t👮👮\u200D♀\uFE0F\n交通\t🚸⛔\uFE0F🚳\n\
交通工具\t🛻\n交通灯\t🚥🚦\n产品\t™\uFE0F\n享受按摩的人\t💆\n亮\t🔆\n亮度\t🔅🔆\n亲亲\t😗😘😚😙😽💗\n亲亲猫\t😽\n亲吻\t💏😗💋👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨👩\u200D❤\uFE0F\u200D💋\u200D👩\n\
亲吻: 女人女人\t👩\u200D❤\uFE0F\u200D💋\u200D👩\n亲吻: 女人男人\t👩\u200D❤\uFE0F\u200D💋\u200D👨\n亲吻: 男人男人\t👨\u200D❤\uFE0F\u200D💋\u200D👨\n亲子\t👨\u200D👩\u200D👦👨\u200D👩\u200D👧👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👦\u200D👦👨\u200D👩\u200D👧\u200D👧👨\u200D👨\u200D👦👨\u200D👨\u200D👧👨\u200D👨\u200D👦\u200D👦\n\
人\t👱🧔🤦🤷🤵👰🧑\u200D🍼🧑\u200D🎄\n人偶\t🎎\n人像\t👤\n人字形图记\t🔰\n人字拖\t🩴\n人物\t🥸👩\u200D💼🥷👲👩\u200D🍼👨\u200D🍼🧑\u200D🍼🧑\u200D🎄\n人的拥抱\t🫂\n人马座\t🏹♐\uFE0F\n人鱼\t🧜\n亿万富翁\t🚤\n\
介绍\t💁\n仓鼠\t🐹\n仓鼠头\t🐹\n仔细听\t👂\uFE0F\n付钱\t💰\uFE0F\n仙人\t🧚\u200D♂\uFE0F\n仙人掌\t🌵\n仙女\t🧚\u200D♀\uFE0F🧚\n仙子\t🧚\n仙男\t🧚\u200D♂\uFE0F\n企鹅\t🐧\n伊斯兰\t🕌🕋☪\uFE0F\n休旅车\t🚙\n休闲\t👖\n休闲服装\t👕\n\
休闲车\t🚙\n优步\t🚖\n优雅\t💃🌹\n会堂\t🕍\n会计\t🧾\n会面\t🤝\n伞\t☂\uFE0F🏖\uFE0F🌂☔\uFE0F⛱\uFE0F\n传动\t⚙\uFE0F\n传呼机\t📟\uFE0F\n传唤\t👮\n传播\t📰\n传真\t📠\n传真号\t📠\n传真机\t📠\n伤口\t🩹\n伤心\t😟😢💔\n\
伦敦\t💂\n伪装\t🥸\n伪装的脸\t🥸\n伸出手指\t🫵\n伸手\t🫱🫲\n伸手给小费\t💁\n位子\t💺\n位置\t📍\n低\t🔅\n低亮度\t🔅\n低亮度按钮\t🔅\n低吼\t🐻\n低能量\t🪫\n低落\t🙎\n低音量扬扬声\t🔈\uFE0F\n\
低音量的扬声器\t🔈\uFE0F\n住嘴\t🤐\n住宅\t🏘\uFE0F\n住家\t🏠\uFE0F🏡\n佐料\t🧄🧅\n佐料瓶\t🧂\n体操\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n体温计\t🤒\n体育\t🤺⛹\uFE0F🤸🤼🤽🤾\n体育竞技\t🚵\n体育馆\t🏟\uFE0F\n佛\t☸\uFE0F\n\
佛寺\t🛕\n佛拉门戈\t💃🕺\n佛教\t🪷🛕\n你\t🫵\n你到底在说什么\t🤌\n你好\t👋\n佳节\t🎑\n侠客\t🥷\n侦探\t🕵\uFE0F🕵\uFE0F\u200D♂\uFE0F🕵\uFE0F\u200D♀\uFE0F\n侧手翻\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n便便\t🪠\n便利店\t🏪\n\
便当\t🍱\n便当盒\t🍱\n便携\t💾\n便条\t📝\n便条簿\t📝\n便笺\t📝\n便鞋\t🥿\n俄罗斯套娃\t🪆\n俄罗斯娃娃\t🪆\n保姆\t👩\u200D🍼👨\u200D🍼🧑\u200D🍼\n保密\t㊙\uFE0F\n保护\t🪬\n保湿乳液\t🧴\n保留\t🈯\uFE0F\n\
保龄球\t🎳\n信\t💌📮\n信仰\t🪯\n信件\t✉\uFE0F📧📨📩📤\uFE0F📥\uFE0F\n信号\t📶\n信号强度条\t📶\n信号接收\t📡\n信号灯\t🚥🚦\n信封\t✉\uFE0F🧾📧📨📩\n信息\tℹ\uFE0F💁✉\uFE0F\n信息中心\tℹ\uFE0F\n信用\t💳\uFE0F\n\
信用卡\t💳\uFE0F\n信箱\t📫\uFE0F📪\uFE0F📬\uFE0F📭\uFE0F📮\n信箱关闭红旗放下\t📪\uFE0F\n信箱打开\t📭\uFE0F\n信箱打开红旗升起\t📬\uFE0F\n信箱打开红旗放下\t📭\uFE0F\n修剪\t✂\uFE0F🪚\n修复受伤的心灵\t❤\uFE0F\u200D🩹\n修指甲\t💅\n\
修理\t🔨\n修理工\t👩\u200D🔧\n修补\t❤\uFE0F\u200D🩹\n俱乐部\t🍷🍸\uFE0F🍹\n倒三角\t🔻\n倒出\t🫗\n倒回\t⏪\uFE0F\n倒垃圾\t🚮\n倒脸\t🙃\n倒转\t🔄◀\uFE0F\n倒退按钮\t◀\uFE0F\n倔强\t🫏\n借记卡\t💳\uFE0F\n倦容\t😫\n值机\t🛫\n\
倾倒\t🫗\n倾倒液体\t🫗\n假笑\t😏\n做好\t☑\uFE0F\n做成心形的双手\t🫶\n做菜\t🍳🍽\uFE0F\n做饭\t🧑\u200D🍳👨\u200D🍳👩\u200D🍳\n停\t✋\uFE0F\n停止\t🫷🫸🛑⏸\uFE0F⏹\uFE0F\n停止按钮\t⏹\uFE0F\n停止标志\t🛑\n停泊\t⚓\uFE0F\n\
停车\t🅿\uFE0F\n停车按钮\t🅿\uFE0F\n健康\t🍎🫚\n健美者\t🏋\uFE0F\n健行\t🥾\n健身房\t💪\n偷看\t🫣\n偷窥\t🫣\n储物柜\t🛅\n傲慢\t😤\n傻\t🪿\n傻瓜\t🪿\n傻笑\t🤭\n僵尸\t🧟\n儿童\t🧒👦👧👼\n儿童不宜\t🔞\n\
儿童过街\t🚸\n兄弟\t👨👨\u200D🦰👨\u200D🦱👨\u200D🦳👨\u200D🦲\n充满\t🫃🫄\n光\t🕯\uFE0F🔦🏮\n光亮\t🧨\n光明节\t🕎\n光环\t😇\n光盘\t💿\uFE0F💽📀\n光碟\t📀\n光线\t☀\uFE0F\n光荣花\t🏵\uFE0F\n克尔白\t🕋\n免费\t🆓🈚\uFE0F\n\
免费按钮\t🆓\n免费电话\t➿\uFE0F\n免钱\t🈚\uFE0F\n兑换\t💱\n兔\t🐰🐇\n兔先生\t👯\u200D♂\uFE0F\n兔女郎\t👯\u200D♀\uFE0F\n兔子\t🐇\n兔子头\t🐰\n兔子服\t👯\n兔宝宝\t🐰\n兔耳朵\t👯👯\u200D♂\uFE0F👯\u200D♀\uFE0F\n入场券\t🎟\uFE0F🎫\n\
入定\t😣\n入睡\t🛌\n全倒\t🎳\n全球\t🌎\uFE0F🌏\uFE0F🌐\n全网无阻\t⛹\uFE0F\n全麦面包\t🍞\n八\t8\uFE0F⃣\n八分音符\t🎵🎶\n八卦\t💁\n八字结\t🪢\n八戒\t🐷\n八点\t🕗\uFE0F\n八点半\t🕣\uFE0F\n八爪\t🐙\n八芒星\t✳\uFE0F\n\
八角形\t🛑\n八角星\t✴\uFE0F\n八轮辐星号\t✳\uFE0F\n八边形\t🛑\n公主\t👸\n公事包\t💼\n公交\t🚌🚍\uFE0F\n公交站\t🚏\n公交车\t🚌\n公交车站\t🚏\n公共广播\t📢\n公共汽车\t🚌🚍\uFE0F🚎🚐\n公共汽车站\t🚏\n\
公园\t🏞\uFE0F\n公墓\t🪦\n公安\t👮👮\u200D♀\uFE0F\n公平\t⚖\uFE0F\n公文包\t💼\n公正\t⚖\uFE0F\n公牛\t🐂♉\uFE0F\n公羊\t🐏♈\uFE0F\n公路\t🛣\uFE0F\n公鸡\t🐓\n六\t6\uFE0F⃣\n六点\t🕕\uFE0F\n六点半\t🕡\uFE0F\n六芒星\t✡\uFE0F🔯\n六芒星加圆点\t🔯\n\
六角形风琴\t🪗\n六角星\t✡\uFE0F🔯\n关东煮\t🍢\n关机\t📴\n关闭\t📴\n关闭手机\t📴\n兴奋\t🤩🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F🎉\n兴建\t🏗\uFE0F\n兵\t♟\uFE0F\n内向\t🫥\n内心活动气泡\t💭\n内裤\t🩲🩳\n内部\t💠\n\
再利用\t♻\uFE0F\n再次\t🔄\n再生\t♻\uFE0F\n再见\t👋🫂\n冒冷汗\t😓\n冒汗\t🥵😓\n写\t✍\uFE0F\n写作\t📔\n写字\t✍\uFE0F✒\uFE0F🖋\uFE0F\n写字夹板\t📋\uFE0F\n写字板\t📋\uFE0F\n写字楼\t🏢\n军事\t🪖\n军功章\t🎖\uFE0F\n军用\t🪖\n\
军用头盔\t🪖\n军警\t🔰\n军队\t🫡🎖\uFE0F🪖\n农作\t🧺\n农作物\t🌽\n农夫\t👨\u200D🌾\n农妇\t👩\u200D🌾\n农民\t🧑\u200D🌾👨\u200D🌾👩\u200D🌾\n冠军\t🏆\uFE0F\n冥想\t🙇🧘\n冰\t🍧🍨🧊\n冰上溜石\t🥌\n冰冷\t🧊\n\
冰刀\t⛸\uFE0F\n冰块\t🧊\n冰壶\t🥌\n冰山\t🧊\n冰柱\t🥶\n冰沙\t🍧\n冰淇淋\t🍨🍦\n冰激凌\t🍨\n冰球\t🏒\n冰球杆\t🏒\n冲刺\t🏃\u200D♀\uFE0F\n冲泡\t🫖\n冲浪\t🏄\uFE0F🏄\u200D♂\uFE0F🏄\u200D♀\uFE0F\n冲浪的人\t🏄\uFE0F\n冲浪者\t🏄\uFE0F\n\
冷\t🥶😓🧊🏔\uFE0F❄\uFE0F💧🧣🧥\n冷冰冰\t🥶\n冷却\t🧊\n冷汗\t😰😅\n冷漠\t😐\uFE0F\n冷笑\t🫠😏\n冷脸\t🥶\n冷饮\t🧊\n冻\t🥶\n冻僵\t🥶\n净化\t⚗\uFE0F\n凉\t🪭\n凉快\t🪭\n凉鞋\t🩴👡\n凋谢\t🥀\n减\t➖\uFE0F\n\
减号\t➖\uFE0F\n凝视\t🫣\n几何\t🔴◼\uFE0F◽\uFE0F▪\uFE0F🔲\n几何图形\t▪\uFE0F🔲\n几内亚比绍\t🇬🇼\n凭据\t🧾\n凭证\t🪪\n出入口\t🚪\n出冷汗\t😥\n出境\t🛫\n出拳\t👊\n出汗\t😅🥵\n出租车\t🚕🚖\n击剑\t🤺\n\
击剑选手\t🤺\n击掌\t🖐\uFE0F✋\uFE0F🫷🫸🙌\n刀\t🍽\uFE0F🍴🔪🪒\n刀叉\t🍴\n刀叉与盘\t🍽\uFE0F\n分隔\t🗂\uFE0F\n分隔卡\t🗂\uFE0F\n切\t🪓\n划桨\t🚣\n划船\t🚣\u200D♂\uFE0F🚣\u200D♀\uFE0F\n划船运动\t🚣\n划艇\t🚣🚣\u200D♂\uFE0F🚣\u200D♀\uFE0F\n\
列支敦士登\t🇱🇮\n刚果（布）\t🇨🇬\n刚果（金）\t🇨🇩\n创可贴\t🩹\n创意\t🎨\n刨冰\t🍧\n利事\t🧧\n利是\t🧧\n利牙\t🧛\n别墅\t🏡\n别看\t🙈\n别针\t🧷\n刮\t🪒\n刮刀\t🪒\n到站\t🚆🚈\n到达\t🛬\n\
制作\t⏺\uFE0F\n制服\t🥋\n刷\t🖌\uFE0F🪥\n刷卡\t💳\uFE0F\n刷子\t🪥\n刷新\t🔃🔄\n刺客\t🥷\n刺毛\t🪼\n刺猬\t🦔\n剃刀\t🪒\n剃须刀\t🪒\n前台\t💁💁\u200D♂\uFE0F💁\u200D♀\uFE0F\n前台女\t💁\u200D♀\uFE0F\n前台男\t💁\u200D♂\uFE0F\n\
前门\t🚪\n剑\t🤺🗡\uFE0F⚔\uFE0F\n剧院\t🎭\uFE0F🎦\n剪\t✂\uFE0F\n剪刀\t✂\uFE0F\n剪头\t💇💇\u200D♂\uFE0F💇\u200D♀\uFE0F\n剪子\t✂\uFE0F\n剪影\t🗣\uFE0F👤👥\n剪裁\t✂\uFE0F\n剪贴板\t📋\uFE0F\n剪贴簿\t📋\uFE0F\n割\t🈹\n剽窃\t🦜\n劈\t🪓\n\
力量举重\t🏋\uFE0F\n办公\t📁📂\n办公室\t💼\n办公楼\t🏢\n加\t➕\uFE0F\n加号\t➕\uFE0F\n加框的照片\t🖼\uFE0F\n加油\t⛽\uFE0F\n加油站\t⛽\uFE0F\n加纳利群岛\t🇮🇨\n动物\t🐵🦍🦧🐕\uFE0F🦊🦝🐈\u200D⬛🐆\n动物园\t🐅\n\
动车\t🚄🚅\n助听器\t🦻\n勋章\t🎖\uFE0F\n勤劳\t🐝\n勺\t🥄\n勺子\t🥄\n勾\t✅\uFE0F\n勾号\t✔\uFE0F✅\uFE0F☑\uFE0F\n勾号按钮\t✅\uFE0F\n勾选\t☑\uFE0F\n勾选框\t☑\uFE0F\n包\t👝🛍\uFE0F🎒💼\n包包\t👜\n包工头\t👷\n包礼物\t🎁\n\
包紧\t🧣\n包装\t🧳🎁\n包裹\t📦\uFE0F\n包谷\t🌽\n匆忙\t🏃\n匕首\t🗡\uFE0F\n化妆\t💄🪞\n化妆包\t👝\n化妆品\t💄\n化学\t⚗\uFE0F🧪\n化学家\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬🧪\n北\t⬆\uFE0F\n北极\t🐻\u200D❄\uFE0F\n北极熊\t🐻\u200D❄\uFE0F\n\
北马里亚纳群岛\t🇲🇵\n匙\t🥄\n匙子\t🥄\n匮乏\t🤌\n匹诺曹\t🤥\n医学\t💉⚕\uFE0F\n医护人员\t👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F\n医生\t😷🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F🏥🥼💉💊\n医疗\t🩸🩺🩻⚕\uFE0F\n医疗标志\t⚕\uFE0F\n\
医药\t🏥\n医院\t🏥\n十\t👐\n十一点\t🕚\uFE0F\n十一点半\t🕦\uFE0F\n十二点\t🕛\uFE0F\n十二点半\t🕧\uFE0F\n十亿\t💰\uFE0F\n十字\t⛑\uFE0F⚔\uFE0F➕\uFE0F\n十字架\t✝\uFE0F☦\uFE0F\n十点\t🕙\uFE0F\n十点半\t🕥\uFE0F\n升天\t🪽\n升旗\t🚩\n\
升降机\t🛗\n午餐\t🍴\n半死不活\t🧟\n半身\t👤👥\n半身像\t👤👥\n华丽\t🦩\n华夫饼\t🧇\n协议\t🤝\n单峰\t🐪\n单峰驼\t🐪\n单曲循环\t🔂\n单板\t🏂\uFE0F\n单板滑雪\t🏂\uFE0F\n单独\t🔘\n单环\t➰\uFE0F\n单眼\t😜👁\uFE0F\n\
单眼吐舌\t😜\n单眼镜\t🧐\n单车\t🚴🚴\u200D♂\uFE0F🚴\u200D♀\uFE0F🚵🚵\u200D♂\uFE0F🚵\u200D♀\uFE0F🚲\uFE0F\n单轨\t🚝\n单轨电车\t🚈🚝\n单选按钮\t🔘\n单选钮\t🔘\n卖弄\t🦚\n卖点\t🪝\n南\t⬇\uFE0F\n南乔治亚和南桑威奇群岛\t🇬🇸\n\
南极\t🐧\n南极洲\t🐧\n南瓜\t🎃\n南瓜派\t🥧\n南瓜灯\t🎃\n博物馆\t🖼\uFE0F🎨\n卡\t💳\uFE0F\n卡博\t🍢\n卡士达\t🍮\n卡尔萨\t🪯\n卡拉ok\t🎤\n卡片\t📇🗃\uFE0F\n卡片盒\t🗃\uFE0F\n卡片相机\t📷\uFE0F\n卡片索引\t📇\n\
卡牌\t🎴\n卡牌索引\t📇\n卡车\t🛻🚚🚛\n卧底\t👮👮\u200D♀\uFE0F\n卫兵\t💂💂\u200D♂\uFE0F💂\u200D♀\uFE0F\n卫士\t💂💂\u200D♂\uFE0F💂\u200D♀\uFE0F\n卫星\t🛰\uFE0F📡\n卫星天线\t📡\n卫星接收天线\t📡\n卫星碟形天线\t📡\n卫生\t🪥\n\
卫生工作者\t🧑\u200D⚕\uFE0F\n卫生纸\t🧻\n卫生间\t🚻🚽🚹\uFE0F🚺\uFE0F🚾\n印刷机\t🖨\uFE0F\n印度\t🥻🕉\uFE0F\n印度寺庙\t🛕\n印度尼西亚\t🇮🇩\n印度教\t🪷🕉\uFE0F\n印度油灯\t🪔\n印象深刻\t🤯\n危险\t⚡\uFE0F\n卷发\t👨\u200D🦱👩\u200D🦱🧑\u200D🦱\n\
卷心菜\t🥬\n卷曲\t📃\n卷曲环\t➰\uFE0F\n卷毛狗\t🐩\n卷烟\t🚬\n卷盘\t🧵\n卷纸\t🧻📜\n卷起\t🗞\uFE0F\n卷起的报纸\t🗞\uFE0F\n卷轴\t📜\n卷边\t📃\n卷饼\t🌮🌯\n厄立特里亚\t🇪🇷\n压制\t🧯\n压缩\t🗜\uFE0F\n\
压马路\t🚶\n厕所\t🚾🚽🚹\uFE0F🚺\uFE0F🚻\n原子\t⚛\uFE0F\n原子笔\t🖊\uFE0F\n原子符号\t⚛\uFE0F\n原木\t🪵\n原驼\t🦙\n厨师\t🧑\u200D🍳👨\u200D🍳👩\u200D🍳\n叉\t🍽\uFE0F🍴❎\uFE0F\n叉号\t❌\uFE0F\n叉号按钮\t❎\uFE0F\n叉骨\t🦴\n及格\t🈴\n\
友谊\t🫂\n双人像\t👥\n双人舞\t👯\n双剑\t⚔\uFE0F\n双卷曲环\t➿\uFE0F\n双叹号\t‼\uFE0F\n双子\t♊\uFE0F\n双子座\t♊\uFE0F👬\n双峰\t🐫\n双峰骆驼\t🐫\n双性\t🏳\uFE0F\u200D🌈\n双性恋\t🌈\n双感叹号\t‼\uFE0F\n双手\t🙌👐\n\
双手合十\t🙏\n双掌\t🤲\n双掌向上\t🤲\n双条形\t⏸\uFE0F\n双环\t➿\uFE0F\n双眼\t👀\n双箭头\t⏩\uFE0F⏪\uFE0F⏫\uFE0F⏬\uFE0F\n双耳瓶\t🏺\n双胞胎\t👯\n双鱼\t♓\uFE0F\n双鱼座\t♓\uFE0F🐟\uFE0F\n反对\t👎\uFE0F🙅🙅\u200D♂\uFE0F🙅\u200D♀\uFE0F\n\
反射\t🪞\n反射镜\t🪞\n反弹\t🪃\n反手\t👈\uFE0F👉\uFE0F👆\uFE0F🖕👇\uFE0F\n反手食指向上指\t👆\uFE0F\n反手食指向下指\t👇\uFE0F\n反手食指向右指\t👉\uFE0F\n反手食指向左指\t👈\uFE0F\n发件箱\t📤\uFE0F\n发传真\t📠\n发信\t📩📤\uFE0F\n\
发光\t🪼🌟\n发出\t📩\n发型\t💇\n发夹\t🪮\n发射\t🚀\n发明\t🧑\u200D💻\n发明家\t👨\u200D💻👩\u200D💻\n发火\t😡\n发烧\t🤒🥵🦟\n发热\t🥵🦟\n发票\t🧾\n发芽\t🌱\n发言\t💬\n发誓\t🤬\n发财\t🤑\n发送\t📨📩📤\uFE0F\n\
发邮件\t📩📤\uFE0F\n发问\t🙋\u200D♂\uFE0F\n发飙\t😡\n取款机\t🏧\n取消\t✖\uFE0F❌\uFE0F❎\uFE0F\n取消锁定\t🔓\uFE0F\n受伤\t🤕🩹🩼\n受骗者\t♟\uFE0F\n变形虫\t🦠\n变现\t💰\uFE0F\n口\t👄\n口水\t😋🤤\n口红\t👄🫦💄\n口罩\t😷\n\
古典\t🏛\uFE0F\n古典建筑\t🏛\uFE0F\n古建筑\t🏛\uFE0F\n古怪\t😜\n古板\t🧐\n古老的钥匙\t🗝\uFE0F\n只煎一面老\t🍳\n叫车\t🚖\n召唤\t🫴🧙\n叮当\t🔔\n可\t🉑\n可以\t👌🙆\u200D♂\uFE0F🙆\u200D♀\uFE0F\n可以喝的\t🚰\n可怕\t😝\n\
可怜兮兮的眼神\t🥺\n可接受\t🉑\n可爱\t🩷🩵\n可达性\t🛗\n台式\t🖥\uFE0F\n台式电脑\t🖥\uFE0F\n台球\t🎱\n台球台\t🎱\n台钟\t🕰\uFE0F\n台阶\t🪜\n台风\t🌀\n右\t🫱➡\uFE0F▶\uFE0F\n右上\t↗\uFE0F\n右上弯\t⤴\uFE0F\n右上弯箭头\t⤴\uFE0F\n\
右上箭头\t↗\uFE0F\n右下\t↘\uFE0F\n右下弯\t⤵\uFE0F\n右下弯箭头\t⤵\uFE0F\n右下箭头\t↘\uFE0F\n右倾愤怒对话框\t🗯\uFE0F\n右手\t🫱\n右斜的放大镜\t🔎\n右转弯\t↩\uFE0F\n右转弯箭头\t↩\uFE0F\n叶\t🍂\n叶子\t🍃\n叶状\t🔰\n\
号\t📯\n号角\t🥳📯\n叹号\t❣\uFE0F‼\uFE0F⁉\uFE0F❕\uFE0F❗\uFE0F\n叹号加问号\t⁉\uFE0F\n叹息\t😮\u200D💨\n叹气\t😮\u200D💨\n吃\t🍔🍴\n吃吃傻笑\t🤭\n吃惊\t😮😯‼\uFE0F⁉\uFE0F❕\uFE0F❗\uFE0F\n吃撑\t🫃🫄\n吃早餐\t🍴\n吃药\t💊\n\
吃角子老虎\t🎰\n吃饭\t🍴\n合\t🈴\n合上\t📕\n合上的书本\t📕\n合上的锁\t🔒\uFE0F\n合掌\t🙏\n吉他\t🎸\n吉尔吉斯斯坦\t🇰🇬\n吊牌\t🏷\uFE0F\n同好\t👯👯\u200D♂\uFE0F\n同志\t🌈\n同性\t🏳\uFE0F\u200D🌈\n同情\t😮\n\
同意\t👌👍\uFE0F🙆🙆\u200D♂\uFE0F🙆\u200D♀\uFE0F🆗\n名片索引\t📇\n名牌\t📛\n后退\t◀\uFE0F\n后门\t🚪\n吐\t🤢🤮\n吐舌\t😛😜😝🥵\n吐舌头的脸\t😛\n向上\t📈🔝🔼⏫\uFE0F🆙🔺\n向上三角\t⏏\uFE0F\n向上三角形按钮\t🔼\n\
向上弯曲的右箭头\t⤴\uFE0F\n向上指\t👆\uFE0F☝\uFE0F\n向上按钮\t🔼\n向上爬的人\t🧗\n向上箭头\t⬆\uFE0F\n向下\t📉⬇\uFE0F🔽⏬\uFE0F🔻\n向下三角形按钮\t🔽\n向下弯曲的右箭头\t⤵\uFE0F\n向下指\t👇\uFE0F\n向下按钮\t🔽\n\
向下箭头\t⬇\uFE0F\n向前\t⏩\uFE0F\n向前冲\t🏃\n向右\t🫱🫸▶\uFE0F⏯\uFE0F\n向右弯曲的左箭头\t↪\uFE0F\n向右指\t👉\uFE0F\n向右推\t🫸\n向右的手\t🫱\n向右箭头\t➡\uFE0F\n向左\t🫲🫷◀\uFE0F\n向左弯曲的右箭头\t↩\uFE0F\n向左指\t👈\uFE0F\n\
向左推\t🫷\n向左的手\t🫲\n向左箭头\t⬅\uFE0F\n向日葵\t🌻\n吓人\t👹🧟\n吓到了\t🤯\n吓死\t😱\n吓死了\t😱\n君主\t🫅\n君威\t🫅\n君子协定\t🤝\n否决\t👎\uFE0F\n含泪的笑脸\t🥲\n听\t👂\uFE0F\n听力\t🧏\n听力障碍\t🦻🧏🧏\u200D♂\uFE0F🧏\u200D♀\uFE0F\n\
听筒\t📞\n听诊器\t🩺\n听障\t🦻🧏\n吸力\t🪠\n吸引\t🧲\n吸引力\t🧲\n吸收\t🧽\n吸气\t🫁\n吸水\t🧽\n吸烟\t🚬🚭\uFE0F\n吸管\t🧃\n吸血鬼\t🧛🦇\n吹奏\t🎷🎺\n吹气\t😮\u200D💨\n吻\t😗😚😙😽💗💋👄\n\
告别\t🫂\n告示\t🪧\n告诉我\t🫴\n呕\t🤢\n呕吐\t🤮\n呕吐的脸\t🤮\n呜呜\t🚆\n周年纪念\t💐\n周末\t👖\n呱呱叫\t🎉\n味道\t🧂\n呵呵\t🙂☺\uFE0F😸\n呵欠\t🥱\n呼吸\t🫁\n呼吸作用\t🫁\n呼喊\t📣\n呼噜\t😴💤\n\
呼机\t📟\uFE0F\n呼气\t😮\u200D💨🫁\n呼气的脸\t😮\u200D💨\n命中\t🎯\n命运\t🔮🔯\n和尚\t🧘\u200D♂\uFE0F\n和平\t✌\uFE0F🕊\uFE0F☮\uFE0F\n和平符号\t☮\uFE0F\n和平象征\t🕊\uFE0F\n和服\t👘\n和果子\t🍡\n咒骂\t🤬\n咖啡\t☕\uFE0F\n\
咖喱\t🍛\n咖喱饭\t🍛\n咧嘴笑\t😆🤩\n咩\t🐑\n咬住嘴唇\t🫦\n咬嘴唇\t🫦\n咬牙切齿\t😬\n咬着体温计的脸\t🤒\n咸\t🧂\n哀伤\t😢\n哇\t🫨😵\u200D💫\n哇塞\t🫢\n哈哈\t😃😄😆🤣🫠😺\n哈喇子\t😋\n\
哈密瓜\t🍈\n哈欠\t🥱\n哈萨克斯坦\t🇰🇿\n响指\t🫰\n响铃\t🔔\n响铃关闭\t🔕\n哎呀\t🤭😵\u200D💫\n哎哟\t🪼\n哑口无言\t🫢\n哥斯达黎加\t🇨🇷\n哦\t😯\n哭\t😢😪😭😿\n哭泣\t🥹\n哭泣的猫\t😿\n\
哭泣的猫脸\t😿\n哭脸\t😢\n哺乳\t🤱👩\u200D🍼👨\u200D🍼🧑\u200D🍼\n哺乳动物\t🫎🫏\n哺乳的人\t🧑\u200D🍼\n哺乳的女人\t👩\u200D🍼\n哺乳的男人\t👨\u200D🍼\n哺育\t👨\u200D🍼🧑\u200D🍼\n唇\t💋👄\n唇印\t💋\n唇膏\t💄👄\n\
唉\t😮\u200D💨\n唱k\t🎤\n唱歌\t🎤\n唵\t🕉\uFE0F\n商人\t🧑\u200D💼👨\u200D💼👩\u200D💼\n商务\t🕴\uFE0F\n商场\t🏬\n商店\t🏪\n商标\t™\uFE0F\n啊\t😦😮\n啤酒\t🍺🫚🍻\n啤酒节\t🍺\n啧啧地喝\t👅\n啪嗒声\t🪭\n啮齿\t🐹\n\
喂养\t👩\u200D🍼👨\u200D🍼🧑\u200D🍼\n喂奶\t🤱\n善业与佩剑得胜\t🪯\n喇叭\t📢🔈\uFE0F📣📯🎺\n喇叭筒\t📣\n喙\t🐦\u200D⬛\n喜庆\t🏮\n喜悦\t🥲\n喜极而泣\t😂🥲🥹😹\n喜欢\t😻🩷🩵\n喜笑颜开\t🥰\n喝\t🥛🥂\n\
喝彩\t🥳\n喝水\t🚰\n喝酒\t🍶🍾🍷🍸\uFE0F🍹🍺🍻\n喝醉\t🥴\n喵\t🐈\u200D⬛\n喵星人\t🐈\u200D⬛\n喷发\t🌋\n喷嚏\t🤧\n喷墨打印\t🖨\uFE0F\n喷头\t🚿\n喷气机\t✈\uFE0F\n喷水\t🐳🚿\n喷水的鲸\t🐳\n喷泉\t⛲\uFE0F\n\
喷溅\t💦\n嗅\t👃\n嗜甜食\t🍬\n嗨\t👋🙋\n嘎嘎叫声\t🪿\n嘘\t🤫🙉\n嘘声手势的脸\t🤫\n嘟嘟车\t🛺\n嘲讽\t💁\u200D♂\uFE0F\n嘲讽笑容\t😼\n嘴\t👄🤐😶\n嘴上有符号的脸\t🤬\n嘴唇\t🫦\n嘴唇颤抖\t🥴\n\
嘻嘻\t😁\n嘿嘿\t😀\n噘嘴\t🙎🙎\u200D♂\uFE0F🙎\u200D♀\uFE0F\n器官\t🫀🫁\n四\t4\uFE0F⃣\n四叶草\t🍀\n四方帽\t🎓\uFE0F\n四点\t🕓\uFE0F\n四点半\t🕟\uFE0F\n四角裤\t🩳\n四轮滑冰鞋\t🛼\n回弹\t🪃\n回形针\t📎🖇\uFE0F\n回收\t♻\uFE0F\n\
回收标志\t♻\uFE0F\n回旋镖\t🪃\n回答\t🟰\n回纹针\t📎🖇\uFE0F\n回退\t🔙\n团子\t🍡\n团结\t✊\uFE0F\n园丁\t🧑\u200D🌾👨\u200D🌾👩\u200D🌾\n困\t😪🥱\n困了\t💤\n困倦\t🥱\n困惑\t😖😕🫤😳\n困惑的脸\t😖\n困扰\t😕\n\
围巾\t🧣\n围脖\t🧣\n固体\t🪨\n固定\t📌📍\n固定电话\t☎\uFE0F📞\n固执的\t🫏\n固话\t☎\uFE0F📞\n国家公园\t🏞\uFE0F\n国王\t🫅👑\n国际象棋\t♟\uFE0F\n图书\t📚\uFE0F\n图书馆\t📖📗📘📙📚\uFE0F\n图形\t📊\n图片\t🧩\n\
图表\t📈📉📊\n图钉\t📌📍\n圆\t⏺\uFE0F🔴🟠🟡🟢🔵🟣🟤\n圆图钉\t📍\n圆圈\t🛞⭕\uFE0F🟠🟢🟣🟤\n圆圈包围的m\tⓂ\uFE0F\n圆屋\t🛖\n圆形花饰\t🏵\uFE0F\n圆心\t🔘\n圆木\t🪵\n圆珠笔\t🖊\uFE0F\n圆白菜\t🥬\n\
圆盘\t🥏\n圆盘状烤饼\t🫓\n圆筒冰淇淋\t🍦\n圆筒冰激凌\t🍦\n圆蓬\t🪮\n圈\tⓂ\uFE0F🔴🟠🟡🟢🔵🟣🟤\n土库曼斯坦\t🇹🇲\n土星\t🪐\n土著\t🪃\n土豆\t🥔\n圣基茨和尼维斯\t🇰🇳\n圣多美和普林西比\t🇸🇹\n\
圣文森特和格林纳丁斯\t🇻🇨\n圣皮埃尔和密克隆群岛\t🇵🇲\n圣诞\t🎅🤶🧑\u200D🎄🎄🎁\n圣诞人\t🧑\u200D🎄\n圣诞奶奶\t🤶\n圣诞帽\t🧑\u200D🎄\n圣诞快乐\t🧑\u200D🎄\n圣诞树\t🎄🌲\n圣诞老人\t🎅🧑\u200D🎄\n\
圣诞老公公\t🧑\u200D🎄\n圣诞节\t🎅🤶\n在吗\t👋\n在桑拿间的人\t🧖\n在路上\t👣🔜\n地上的阳伞\t⛱\uFE0F\n地图\t🗺\uFE0F🗾\n地板\t🤣\n地点\t🛐\n地球\t🌍\uFE0F🌎\uFE0F🌏\uFE0F🌐\n地球上的亚洲\t🌏\uFE0F\n地球上的亚洲澳洲\t🌏\uFE0F\n\
地球上的欧洲非洲\t🌍\uFE0F\n地球上的美洲\t🌎\uFE0F\n地瓜\t🍠\n地铁\t🚇\uFE0F🚉\n地震\t🫨\n场所\t🎦\n场记\t🎬\uFE0F\n场记板\t🎬\uFE0F\n坎达\t🪯\n坎达长剑\t🪯\n坏蛋\t🦹🦹\u200D♂\uFE0F🦹\u200D♀\uFE0F\n坐\t🪑\n坐下\t🪑\n\
坐手动轮椅的人\t🧑\u200D🦽\n坐手动轮椅的女人\t👩\u200D🦽\n坐手动轮椅的男人\t👨\u200D🦽\n坐电动轮椅的人\t🧑\u200D🦼\n坐电动轮椅的女人\t👩\u200D🦼\n坐电动轮椅的男人\t👨\u200D🦼\n坑\t🕳\uFE0F\n坚不可摧\t🪨\n\
坚果\t🥜\n坟墓\t🪦\n垂涎\t🤤\n垂涎三尺\t🤤\n垂直顺时针箭头\t🔃\n垃圾\t🗑\uFE0F🚯\n垃圾丢弃处\t🚮\n垃圾入篓\t🚮\n垃圾桶\t🗑\uFE0F🚮\n垃圾篓\t🗑\uFE0F\n垒球\t🥎\n埃塞俄比亚\t🇪🇹\n埋葬\t⚰\uFE0F\n城堡\t🏯🏰\n\
城市\t🏙\uFE0F🌆\n城市风光\t🏙\uFE0F\n城市黄昏\t🌆\n培养\t🧫\n培养皿\t🧫\n培根\t🥓🐖\n培育\t🪴\n基因\t🧬\n基本\t⬇\uFE0F\n基督\t⛪\uFE0F✝\uFE0F☦\uFE0F\n基督教\t⛪\uFE0F\n堵上耳朵\t🙉\n堵耳\t🙉\n塑像\t🗽\n塔\t🗼\n\
塔吉克斯坦\t🇹🇯\n填充\t🧸\n墓园\t🪦\n墓地\t🪦\n墓碑\t🪦\n墙\t🧱\n墙手球\t🤾\u200D♂\uFE0F\n墨水笔和锁\t🔏\n墨西哥\t🌮🌯🫔🪅\n墨西哥卷饼\t🌮🌯\n墨西哥玉米卷\t🌮\n墨西哥玉米煎饼\t🌯\n墨西哥粽子\t🫔\n\
墨西哥饼\t🫔\n墨镜\t🕶\uFE0F😎\n墨镜笑脸\t😎\n墨鱼\t🦑\n壁炉钟\t🕰\uFE0F\n士兵\t🥷🪖\n声音\t🔇\n壶\t🫖🏺\n处女座\t♍\uFE0F\n备忘录\t📝\n复印\t🖨\uFE0F\n复活岛\t🗿\n复活节岛\t🗿\n复活节岛石像\t🗿\n复选框\t☑\uFE0F\n\
夕阳\t🌇\n外卖\t🥡\n外卖包装\t🥡\n外卖桶\t🥡\n外卖盒\t🥡\n外卖餐盒\t🥡\n外太空\t👽\uFE0F\n外套\t🧥\n外星\t👽\uFE0F👾\n外星人\t👽\uFE0F👾🛸🔭📡\n外星怪物\t👾\n外星球\t🛸\n外汇\t💱\n外衣\t🥼\n多个音符\t🎶\n\
多云\t🌥\uFE0F⛅\uFE0F\n多刺\t🦔\n多孔\t🧽\n多种色彩\t🎨\n多米尼加共和国\t🇩🇴\n多色\t🏳\uFE0F\u200D🌈\n夜幕\t🌉\n夜幕下的桥\t🌉\n夜晚\t🌃🌆🌠\n夜里\t🥱🛌\n大\t⭕\uFE0F⬛\uFE0F⬜\uFE0F🔶🔷\n大便\t💩\n大写字母\t🔠\n\
大写字母键\t🔠\n大卫之星\t✡\uFE0F\n大卫星\t✡\uFE0F\n大厨\t🧑\u200D🍳👨\u200D🍳👩\u200D🍳\n大反派\t🦹\n大哭\t😭\n大圆圈\t⭕\uFE0F\n大型\t🦣\n大声\t🔊📢📣\n大小王\t🃏\n大小眼\t🤪\n大巴\t🚌🚍\uFE0F\n大板牙\t🦫\n\
大桶\t🪣\n大猩猩\t🦍\n大王\t🃏\n大眼\t🤪\n大眼女孩\t👧\n大眼睛\t🥺\n大笑\t😄😂\n大笑的猫\t😺\n大笑的猫脸\t😺\n大箱子\t🧰\n大罗\t⚽\uFE0F\n大胡子\t🧔\n大脑\t🧠\n大自然\t🌋🗻🌅\n大蒜\t🧄\n\
大豆\t🫛\n大象\t🐘\n大野牛\t🦬\n大门\t🚪\n大音量\t🔊\n大风\t🌬\uFE0F\n大饼\t🥙\n天主教\t✝\uFE0F\n天体\t🔭\n天使\t😇👼🪽\n天使的\t🪽\n天卫十五\t🧚\u200D♂\uFE0F\n天卫四\t🧚\u200D♂\uFE0F\n天呀\t😳\n天啊\t🫨\n\
天堂的\t🪽\n天妇罗\t🍤\n天宫图\t♑\uFE0F\n天平\t⚖\uFE0F\n天房\t🕋\n天才\t🤓\n天文\t🔭\n天文学\t🔭\n天晓得\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n天气\t🌡\uFE0F☁\uFE0F🌤\uFE0F🌦\uFE0F🌧\uFE0F🌨\uFE0F🌩\uFE0F🌪\uFE0F\n天然\t🫚\n天真\t😇\n\
天秤\t⚖\uFE0F\n天秤座\t♎\uFE0F⚖\uFE0F\n天线\t📡📶\n天蓝\t🩵\n天蝎\t♏\uFE0F\n天蝎宫\t🦂\n天蝎座\t♏\uFE0F🦂\n天鹅\t🦢\n太好了\t😛\n太扯了\t🤣\n太极\t☯\uFE0F\n太棒了\t😃\n太空\t👽\uFE0F👾🛰\uFE0F🚀🌠🌌☄\uFE0F\n太阳\t☀\uFE0F🌻🌄🌅🌞🌤\uFE0F🌥\uFE0F🌦\uFE0F\n\
太阳花\t🌻\n太阳镜\t😎🕶\uFE0F\n失望\t😞🫤😥🙍🙎\n失望但如释重负\t😥\n失望但解脱\t😥\n失望的脸\t😞\n失聪\t🦻\n失聪的女人\t🧏\u200D♀\uFE0F\n失聪的男人\t🧏\u200D♂\uFE0F\n失聪者\t🧏\n失落\t😔\n头\t🗣\uFE0F🐺🦊🦄🐹🐻🐼🐸\n\
头发\t🪮\n头巾\t👳👳\u200D♂\uFE0F👳\u200D♀\uFE0F🧕🧣\n头戴式耳机\t🎧\uFE0F\n头昏眼花\t🥴\n头晕\t💫😵😵\u200D💫\n头晕目眩\t🥴💫\n头晕眼花\t🥴😵\n头痛\t😣💆💆\u200D♂\uFE0F\n头盔\t👷👷\u200D♀\uFE0F🪖⛑\uFE0F\n头纱\t👰👰\u200D♂\uFE0F👰\u200D♀\uFE0F\n\
头绑绷带\t🤕\n头脑\t🧠\n头骨\t💀☠\uFE0F\n夹克\t🧥\n夹具\t🗜\uFE0F\n夹子\t🪮📋\uFE0F\n夹心\t🥙\n夹心饼\t🥙\n夹趾凉鞋\t🩴\n夹钳\t🗜\uFE0F\n奇幻\t🧞\n奇异果\t🥝\n奇葩\t🤓\n奔跑\t🏃\n奖励\t🏆\uFE0F\n奖品\t🏆\uFE0F\n\
奖杯\t🏆\uFE0F\n奖牌\t🏅🥇🥈🥉\n奖章\t🎖\uFE0F\n奖赏\t🏆\uFE0F\n套娃\t🪆\n奢华\t🧐\n奥姆\t🕉\uFE0F\n女\t👧👩👩\u200D🦰👩\u200D🦱👩\u200D🦳👩\u200D🦲👱\u200D♀\uFE0F🙍\u200D♀\uFE0F\n女不死族\t🧛\u200D♀\uFE0F\n女人\t👩🧔\u200D♀\uFE0F👩\u200D🦰👩\u200D🦱👩\u200D🦳👩\u200D🦲👩\u200D⚕\uFE0F🤵\u200D♀\uFE0F\n\
女人: 卷发\t👩\u200D🦱\n女人: 白发\t👩\u200D🦳\n女人: 秃顶\t👩\u200D🦲\n女人: 红发\t👩\u200D🦰\n女人女人女孩\t👩\u200D👩\u200D👧\n女人女人女孩女孩\t👩\u200D👩\u200D👧\u200D👧\n女人女人男孩\t👩\u200D👩\u200D👦\n女人女人男孩男孩\t👩\u200D👩\u200D👦\u200D👦\n\
女人女孩女孩\t👩\u200D👧\u200D👧\n女人女孩男孩\t👩\u200D👧\u200D👦\n女人男孩男孩\t👩\u200D👦\u200D👦\n女人鱼\t🧜🧜\u200D♀\uFE0F\n女侦探\t🕵\uFE0F\u200D♀\uFE0F\n女僵尸\t🧟\u200D♀\uFE0F\n女儿\t👧\n女医生\t👩\u200D⚕\uFE0F\n女卫兵\t💂\u200D♀\uFE0F\n\
女厕\t🚺\uFE0F\n女厨师\t👩\u200D🍳\n女吸血鬼\t🧛\u200D♀\uFE0F\n女士\t🚺\uFE0F\n女妖怪\t🧞\u200D♀\uFE0F\n女子\t👩\u200D🦼👩\u200D🦽\n女子侧手翻\t🤸\u200D♀\uFE0F\n女子捂脸\t🤦\u200D♀\uFE0F\n女子摔跤\t🤼\u200D♀\uFE0F\n女子玩手球\t🤾\u200D♀\uFE0F\n\
女子玩水球\t🤽\u200D♀\uFE0F\n女子用手势表示好\t🙆\n女子耸肩\t🤷\u200D♀\uFE0F\n女学生\t👩\u200D🎓\n女孩\t👧👨\u200D👩\u200D👧👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👧\u200D👧👨\u200D👨\u200D👧👨\u200D👨\u200D👧\u200D👧👩\u200D👩\u200D👧👩\u200D👩\u200D👧\u200D👧\n\
女宇航员\t👩\u200D🚀\n女小精灵\t🧝\u200D♀\uFE0F\n女工人\t👩\u200D🏭\n女巫\t🧙🧙\u200D♀\uFE0F🪄🧹\n女帽\t👒\n女建筑工人\t👷\u200D♀\uFE0F\n女式\t👒\n女式凉鞋\t👡\n女式靴子\t👢\n女性\t👩\u200D🦯\n女性桑拿\t🧖\u200D♀\uFE0F\n\
女性符号\t♀\uFE0F\n女性魔术\t🧝\u200D♀\uFE0F\n女技工\t👩\u200D🔧\n女歌手\t👩\u200D🎤\n女治疗师\t👩\u200D⚕\uFE0F\n女法官\t👩\u200D⚖\uFE0F\n女法师\t🧙\u200D♀\uFE0F\n女消防员\t👩\u200D🚒\n女演员\t🎭\uFE0F\n女生举手\t🙋\u200D♀\uFE0F\n女生举重\t🏋\uFE0F\u200D♀\uFE0F\n\
女生侧手翻\t🤸\u200D♀\uFE0F\n女生冲浪\t🏄\u200D♀\uFE0F\n女生划船\t🚣\u200D♀\uFE0F\n女生打篮球\t⛹\uFE0F\u200D♀\uFE0F\n女生打高尔夫\t🏌\uFE0F\u200D♀\uFE0F\n女生抛接杂耍\t🤹\u200D♀\uFE0F\n女生按摩\t💆\u200D♀\uFE0F\n女生捂脸\t🤦\u200D♀\uFE0F\n女生摔跤\t🤼\u200D♀\uFE0F\n\
女生派对\t👯\u200D♀\uFE0F\n女生游泳\t🏊\u200D♀\uFE0F\n女生玩手球\t🤾\u200D♀\uFE0F\n女生玩水球\t🤽\u200D♀\uFE0F\n女生玩球\t⛹\uFE0F\u200D♀\uFE0F\n女生理发\t💇\u200D♀\uFE0F\n女生耸肩\t🤷\u200D♀\uFE0F\n女生衣服\t👚\n女生跑步\t🏃\u200D♀\uFE0F\n\
女生鞠躬\t🙇\u200D♀\uFE0F\n女生骑山地车\t🚵\u200D♀\uFE0F\n女生骑自行车\t🚴\u200D♀\uFE0F\n女生骑车\t🚴\u200D♀\uFE0F\n女白领\t👩\u200D💼\n女神灵\t🧞\u200D♀\uFE0F\n女科学家\t👩\u200D🔬\n女程序员\t👩\u200D💻\n女精灵\t🧚\u200D♀\uFE0F\n女老师\t👩\u200D🏫\n\
女舞者\t💃\n女艺术家\t👩\u200D🎨\n女英雄\t🦸\n女行人\t🚶\u200D♀\uFE0F\n女行尸走肉\t🧟\u200D♀\uFE0F\n女衬衫\t👚\n女装\t👚\n女警察\t👮\u200D♀\uFE0F\n女超人\t🦸\n女超级大坏蛋\t🦹\u200D♀\uFE0F\n女超级英雄\t🦸\u200D♀\uFE0F\n\
女靴\t👢\n女飞行员\t👩\u200D✈\uFE0F\n女魔术师\t🧙🧙\u200D♀\uFE0F\n奶\t🍼🥛\n奶油\t🍨🍰\n奶油酥饼\t🍰\n奶牛\t🐄🐮\n奶牛头\t🐮\n奶瓶\t🍼\n奶茶\t🧋\n奶酪\t🧀🫕🪤\n奶酪火锅\t🫕\n奶酪酱\t🥯\n奶酪锅\t🫕\n\
奶黄\t🍮\n奸笑\t😼\n奸笑的猫\t😼\n奸笑的猫脸\t😼\n好\t🫡👍\uFE0F\n好人\t🦸🦸\u200D♂\uFE0F🦸\u200D♀\uFE0F\n好吃\t😋🍴\n好奇\t🦝\n好崇拜哦\t🤩\n好朋友\t👭\n好玩\t🙃🦦\n好的\t🫡👌🙆🙆\u200D♂\uFE0F🙆\u200D♀\uFE0F\n\
好笑\t🙃\n好臭\t💩\n好运\t🧧🪬\n如释重负\t😌😥\n妈咪\t👩\u200D🍼\n妈妈\t👩\u200D🍼\n妖怪\t🧞💀☠\uFE0F👹👺👻\n妖精王后\t🧚\u200D♀\uFE0F\n姓名牌\t📛\n委屈\t🙁☹\uFE0F\n姜\t🫚\n姿势\t🙇\n威士忌\t🥃\n娃娃\t🎎🪆\n\
娥眉月\t🌒🌙\n娱乐\t🎨📻\uFE0F\n婚礼\t💒👰💎\n婴儿\t🤱👩\u200D🍼👨\u200D🍼🧑\u200D🍼🍼🚼\uFE0F\n媚眼\t😉\n子午线\t🌐\n子弹列车\t🚅\n子弹头\t🚅\n子弹头高速列车\t🚅\n孔雀\t🦚\n孕妇\t🤰\n字母\t🔠🔤Ⓜ\uFE0F\n\
字母a\t🅰\uFE0F\n字母ab\t🆎\n字母o\t🅾\uFE0F\n字符\t🔣\n存储\t💾💿\uFE0F\n存档\t🗃\uFE0F🗄\uFE0F\n季军\t🥉\n学习\t📚\uFE0F\n学位\t🎓\uFE0F\n学校\t🏫📔📚\uFE0F\n学生\t🧑\u200D🎓👨\u200D🎓👩\u200D🎓\n学者\t🎓\uFE0F\n孩子\t👶👦👧👼\n\
孪生子\t♊\uFE0F\n宅男\t🤓\n宇宙\t👨\u200D🚀👩\u200D🚀♾\uFE0F\n宇航员\t🧑\u200D🚀👨\u200D🚀👩\u200D🚀\n守卫\t💂💂\u200D♂\uFE0F💂\u200D♀\uFE0F\n守财奴\t💰\uFE0F\n守车\t🚂\n安全\t🛟🦺🔐🪪🚸\n安全别针\t🧷\n安全帽\t👷⛑\uFE0F\n\
安息\t🪦\n安慰\t🫂\n安提瓜和巴布达\t🇦🇬\n安检\t🛂\n安静\t🤫😶🔇🔕\n安静的脸\t🤫\n完全同意\t👊\n完成\t✅\uFE0F\n宗教\t⛪\uFE0F🕌🕍⛩\uFE0F🕋📿🛐🕉\uFE0F\n宗教场所\t🛐\n定向\t🧭\n定时器\t⏲\uFE0F\n\
宝宝\t🚼\uFE0F👶👩\u200D🍼👨\u200D🍼🧑\u200D🍼\n宝石\t💎\n宝贝\t💏👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨👩\u200D❤\uFE0F\u200D💋\u200D👩\n实习\t🔰\n实验\t🥼⚗\uFE0F🧪🔬\n实验人员\t🥼\n实验室\t🧪🧫🔬\n实验室白大褂\t🥼\n\
实验服\t🥼\n宠物\t🐶🐕\uFE0F🐱🐈\uFE0F🐹🐰\n审讯\t🤌\n客船\t🛳\uFE0F\n客轮\t🛳\uFE0F\n室女座\t♍\uFE0F\n害怕\t😨🫢🫣😱🫦\n害羞\t😊🫣😳🪭\n害虫\t🪳🪰\n家\t🪹🛖🏠\uFE0F🏡🛋\uFE0F\n家居修缮\t🔨🔧\n家庭\t👪\uFE0F👨\u200D👩\u200D👦👨\u200D👩\u200D👧👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👦\u200D👦👨\u200D👩\u200D👧\u200D👧👨\u200D👨\u200D👦👨\u200D👨\u200D👧\n\
家庭: 女人女人女孩\t👩\u200D👩\u200D👧\n家庭: 女人女人女孩女孩\t👩\u200D👩\u200D👧\u200D👧\n家庭: 女人女人男孩\t👩\u200D👩\u200D👦\n家庭: 女人女人男孩男孩\t👩\u200D👩\u200D👦\u200D👦\n家庭: 女人女孩\t👩\u200D👧\n家庭: \
女人女孩女孩\t👩\u200D👧\u200D👧\n家庭: 女人女孩男孩\t👩\u200D👧\u200D👦\n家庭: 女人男孩\t👩\u200D👦\n家庭: 女人男孩男孩\t👩\u200D👦\u200D👦\n家庭: 男人女人女孩\t👨\u200D👩\u200D👧\n家庭: 男人女人女孩女孩\t👨\u200D👩\u200D👧\u200D👧\n\
家庭: 男人女人女孩男孩\t👨\u200D👩\u200D👧\u200D👦\n家庭: 男人女人男孩\t👨\u200D👩\u200D👦\n家庭: 男人女人男孩男孩\t👨\u200D👩\u200D👦\u200D👦\n家庭: 男人女孩\t👨\u200D👧\n家庭: 男人女孩女孩\t👨\u200D👧\u200D👧\n家庭: \
男人女孩男孩\t👨\u200D👧\u200D👦\n家庭: 男人男人女孩\t👨\u200D👨\u200D👧\n家庭: 男人男人女孩女孩\t👨\u200D👨\u200D👧\u200D👧\n家庭: 男人男人男孩\t👨\u200D👨\u200D👦\n家庭: 男人男人男孩男孩\t👨\u200D👨\u200D👦\u200D👦\n家庭: \
男人男孩\t👨\u200D👦\n家庭: 男人男孩男孩\t👨\u200D👦\u200D👦\n家禽\t🪿🍗\n家禽的腿\t🍗\n容器\t🫙\n宽带\t🛜\n宾馆\t🛌🛏\uFE0F\n寄信\t📮\n寄存\t🛅\n寄存行李\t🛅\n寄生虫\t🪱\n密克罗尼西亚\t🇫🇲\n密码\t🔑\n\
密钥\t🔑\n富士山\t🗻\n富有\t🧐💰\uFE0F🪙\n对\t🆚\n对不起\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n对决\t🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F🆚\n对勾\t✔\uFE0F\n对叉\t🎌\n对虾\t🍤\n对话框\t💬👁\uFE0F\u200D🗨\uFE0F🗨\uFE0F🗯\uFE0F💭\n寺庙\t🛕\n\
寺院\t🛕\n寻呼机\t📟\uFE0F\n导盲犬\t🦮\n导航\t🧭\n寿司\t🍣\n封口\t🤐\n封面\t📔\n射手\t🏹♐\uFE0F\n射手座\t♐\uFE0F🏹\n射箭\t🏹\n小\t🤏▪\uFE0F▫\uFE0F🔸🔹\n小丑\t🤡🃏\n小丑脸\t🤡\n小写字母\t🔡\n小写字母键\t🔡\n\
小刷子\t🪮\n小区\t🏘\uFE0F\n小号\t🎺\n小型摩托车\t🛵\n小型飞机\t🛩\uFE0F\n小声\t🔈\uFE0F\n小天使\t👼\n小天鹅\t🦢\n小妖精\t👺\n小委屈\t🙁\n小孩\t🧒👦👧\n小宝贝\t👶\n小屋\t🛖\n小巴\t🚐\n小强\t🪳\n\
小心\t⚠\uFE0F\n小提琴\t🎻\n小教堂\t⛪\uFE0F\n小时\t⏰\uFE0F\n小毛头\t👶\n小水滴\t💦\n小水珠\t💦\n小熊维尼\t🍯\n小狗\t🐶🐕\uFE0F\n小狗的脸\t🥺\n小猫\t🐈\uFE0F\n小王\t🃏\n小白菜\t🥬\n小眼\t🤪\n小睡\t😴\n小精灵\t🧝\n\
小羊驼\t🦙\n小袋鼠\t🦘\n小装饰品\t🧿\n小说\t📖📚\uFE0F\n小费\t💁\u200D♂\uFE0F\n小音量\t🔈\uFE0F\n小飞机\t🛩\uFE0F\n小鸟球\t🏌\uFE0F\n小鸡\t🐤🐣🐥\n小鸡破壳\t🐣\n小麦\t🍞\n小黄\t🚕🚖\n少\t🤏\n少云\t🌤\uFE0F\n\
少量\t🤏\n尖叫\t😱\n尝\t😝\n尴尬\t🫠🫢🫣😬🥹😓🙈🤦\n尺\t📏📐\n尺子\t📏\n尼姑\t🧘\u200D♀\uFE0F\n尾气\t💨\n居酒屋\t🏮\n屋门\t🚪\n屎\t💩\n山\t⛰\uFE0F🚵🏔\uFE0F🌋🗻🌄\n山区\t🚞\n山区铁路\t🚞\n\
山地自行车\t🚵\n山地车\t🚵🚵\u200D♂\uFE0F🚵\u200D♀\uFE0F\n山地铁路\t🚞\n山地骑行的人\t🚵\n山羊\t🐐♑\uFE0F\n山顶日出\t🌄\n岛\t🏝\uFE0F\n岩石\t🪨\n峰\t⛰\uFE0F\n崇拜\t🛐\n巡逻\t🚓\n工业\t🧑\u200D🏭👨\u200D🏭👩\u200D🏭\n\
工人\t🧑\u200D🏭👨\u200D🏭👩\u200D🏭👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F\n工作\t👔\n工作犬\t🐕\u200D🦺\n工具\t⚓\uFE0F🔫🔮🔍\uFE0F🔎🔦✂\uFE0F🔨\n工具箱\t🧰\n工厂\t🏭\uFE0F🧑\u200D🏭👨\u200D🏭👩\u200D🏭\n工程学家\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬\n\
工程师\t👨\u200D🔬👩\u200D🔬👨\u200D💻👩\u200D💻👷\n左\t🫲⬅\uFE0F◀\uFE0F\n左上\t↖\uFE0F\n左上箭头\t↖\uFE0F\n左下\t↙\uFE0F\n左下箭头\t↙\uFE0F\n左右\t↔\uFE0F\n左右箭头\t↔\uFE0F\n左手\t🫲\n左斜的放大镜\t🔍\uFE0F\n左转弯\t↪\uFE0F\n\
左转弯箭头\t↪\uFE0F\n左轮\t🔫\n巧克力\t🍫🫕\n巧克力棒\t🍫\n巧克力片\t🍪\n巨石\t🪨\n巨蟹\t♋\uFE0F\n巨蟹座\t♋\uFE0F🦀\n巫婆\t🧹\n巫师\t🧙🪄\n已静音的扬声器\t🔇\n巴勒斯坦领土\t🇵🇸\n巴布亚新几内亚\t🇵🇬\n\
巴西粽\t🫔\n布\t🖐\uFE0F\n布告\t🪧\n布基纳法索\t🇧🇫\n帆伞\t🪂\n帆船\t⛵\uFE0F\n希望\t🤲\n希贾布\t🧕\n帐篷\t⛺\uFE0F🏕\uFE0F🎪\n带中间点的六芒星\t🔯\n带勾方格\t☑\uFE0F\n带单片眼镜的脸\t🧐\n带卷边的页面\t📃\n\
带吸管杯\t🥤\n带吸管的杯子\t🥤\n带圆点的菱形\t💠\n带头饰的女人\t🧕\n带有箭头的手机\t📲\n带框的画\t🖼\uFE0F\n带经纬线的地球\t🌐\n带角的怒容\t👿\n带闪光灯的相机\t📸\n带骨的肉\t🍖\n帧\t🎞\uFE0F\n\
帮助\t💁\n常青树\t🌲\n帽\t🤠\n帽子\t🥳👲👒🎩🧢\n干得好\t👏\n干旱\t🌵\n干杯\t🍻🥂\n平底无脚杯\t🥃\n平底杯\t🥃\n平底芭蕾舞鞋\t🥿\n平底锅\t🍳🥘\n平底雪橇\t🛷\n平底鞋\t🥿\n平等\t🟰\n\
平衡\t🤹♎\uFE0F\n平衡艺术\t🤹🤹\u200D♂\uFE0F\n年轻人\t🧒\n幸福\t🥲\n幸运\t🤞🍀\n幸运饼干\t🥠\n幻想\t😇😈👿👹👺👻👽\uFE0F🧌\n幼苗\t🌱\n幽灵\t👻\n幽静\t🪷\n广播\t📢📻\uFE0F\n广播电台\t📻\uFE0F\n庆典\t🎆🎗\uFE0F\n\
庆祝\t🥳🙌🎂🍾🥂🎃🎄🎆\n庆贺\t㊗\uFE0F\n床\t🛏\uFE0F\n床垫\t🛏\uFE0F\n床铺\t🛏\uFE0F\n庙宇\t🛕\n废墟\t🏚\uFE0F\n废屋\t🏚\uFE0F\n废纸篓\t🗑\uFE0F\n座位\t💺🪑🈵\n座机\t☎\uFE0F📞\n座钟\t🕰\uFE0F\n庭院\t🏡\n庭院居家\t🏡\n\
庵点\t〽\uFE0F\n康加鼓\t🪘\n康茄鼓\t🪘\n建筑\t👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F🏠\uFE0F🏡🏢🏣🏤\n建筑工人\t👷\n建筑师\t🧑\u200D💼👨\u200D💼👩\u200D💼\n建筑施工\t🏗\uFE0F\n建造\t👷\n开卷\t📖\n开发人员\t🧑\u200D💻👨\u200D💻👩\u200D💻\n\
开口冒冷汗的脸\t😅\n开口笑\t😃\n开口笑脸\t😃\n开口而笑的脸\t😄\n开始\t🔛\n开始歌唱\t〽\uFE0F\n开心\t😄😆🙂☺\uFE0F🙋\n开玩笑\t😜\n开窗\t🪟\n开花\t🌼🌷\n开车\t🚐🚕🚖🚗🚘\uFE0F🚙🚚\n开锁\t🔓\uFE0F🔑\n\
开门\t🈺\n开闪光灯的相机\t📸\n开香槟\t🍾\n弓\t🏹\n弓和箭\t🏹\n弓箭\t🏹\n弓箭手\t♐\uFE0F\n张嘴冒冷汗的脸\t😰\n张开双手\t👐\n弦乐器\t🪕\n弯曲\t🥨\n弯月\t🌙🌒🌘\n弯腿\t🦵\n弯钩\t🪝\n弹出\t⏏\uFE0F\n\
弹奏\t🎸🎹🪕\n强壮\t💪\n强度\t📶\n强调\t🤌\n归档\t🗄\uFE0F\n当心感染\t☣\uFE0F\n当然\t👌\n录像\t🎥📹\uFE0F⏺\uFE0F\n录像带\t📼\n录像机\t📹\uFE0F\n录制\t⏺\uFE0F\n录制按钮\t⏺\uFE0F\n录影\t📹\uFE0F\n录影带\t📼\n录音\t⏺\uFE0F\n\
录音室\t🎙\uFE0F\n录音室麦克风\t🎙\uFE0F\n彗星\t☄\uFE0F\n彩带\t🎉\n彩罐\t🪅\n彩色纸屑\t🎊\n彩虹\t🌈🏳\uFE0F\u200D🌈\n彩虹旗\t🏳\uFE0F\u200D🌈\n影片\t💿\uFE0F📀📽\uFE0F🎦\n影片帧\t🎞\uFE0F\n往上\t🔼\n往下\t🔽\n往右\t🫸\n\
往后\t⏭\uFE0F\n往左\t🫷\n待办事项\t📋\uFE0F\n待办表\t📋\uFE0F\n徒步\t🚶🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F🥾\n得\t🉐\n得分\t🥍\n得意\t😏\n得意的笑\t😏\n循环\t🔁🔂♻\uFE0F\n循环播放\t🔁\n微微不满\t🙁\n微笑\t☺\uFE0F🫠😊😇😙🥲😈\n\
微笑亲亲\t😙\n微笑天使\t😇\n微笑的\t🥲\n微笑的上弦月\t🌛\n微笑的下弦月\t🌜\uFE0F\n微笑的太阳\t🌞\n微笑的月亮\t🌝\n微笑的朔月\t🌚\n微笑的猫\t😸\n微笑的猫脸\t😸\n微醉\t🥴\n微醺\t🥴\n徽章\t📛\n\
心\t🥰😻💌💟❤\uFE0F🩷🩵🤎\n心中箭了\t💘\n心之所在\t🏠\uFE0F🏡\n心事重重\t😔\n心动\t💓❣\uFE0F\n心叹号\t❣\uFE0F\n心型装饰\t💟\n心形\t🤎🤍\n心情不好\t🙁\n心烦意乱\t🙍\n心狂跳\t🥵\n心率\t🫀\n心碎\t💔\n\
心脏\t🫀🩺\n心脏器官\t🫀\n心脏病学\t🫀\n心跳\t💓🫀🩺\n忍住泪水\t🥹\n忍者\t🥷\n忍耐\t😣\n忘记\t😮\n忙完了\t💅\n忧心的脸\t😟\n忧虑\t😔\n快乐\t😹🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n快艇\t🚤\n快跑\t🏃\n\
快进\t⏩\uFE0F\n快进按钮\t⏩\uFE0F\n快退\t⏪\uFE0F\n快退按钮\t⏪\uFE0F\n快递\t📦\uFE0F\n快速\t⏩\uFE0F\n快速上升按钮\t⏫\uFE0F\n快速下降按钮\t⏬\uFE0F\n快速倒带\t⏪\uFE0F\n快速向上\t⏫\uFE0F\n快速向下\t⏬\uFE0F\n快餐\t🍟\n念珠\t📿\n\
怀孕\t🤰🫃🫄\n怀孕的人\t🫄\n怀孕的女人\t🤰\n怀孕的男人\t🫃\n怀疑\t🫢🤨🫤🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n怒\t💢😡😠\n怒火中烧\t😡\n怒视\t🙎\n怕\t😨\n怜悯\t🥺\n思想\t💭\n思想活动\t💭\n思考\t🤔\n\
急救\t🚑\uFE0F\n性别不明\t🧒🧓\n性别中性\t🧓\n性别中立\t🧒🧑🧑\u200D🦰🧑\u200D🦱🧑\u200D🦳🧑\u200D🦲\n性感\t💋🫦\n性格不明\t🧑🧑\u200D🦰🧑\u200D🦱🧑\u200D🦳🧑\u200D🦲\n怪人\t😜\n怪兽\t💀🧌\n怪物\t☠\uFE0F💩👺👻👾🤖🧌\n\
恋爱\t💑👩\u200D❤\uFE0F\u200D👨👨\u200D❤\uFE0F\u200D👨👩\u200D❤\uFE0F\u200D👩\n恐怖\t😨😱🧛\n恐惧\t😨\n恐龙\t🦕🦖\n恢复\t❤\uFE0F\u200D🩹\n恤衫\t👕\n恩潘纳达\t🥟\n恬静\t🪷\n恭喜\t👏\n恰恰\t🪇\n恳求的脸\t🥺\n恶心\t🤢\n\
恶心作呕的脸\t🤢\n恶魔\t👿🦹\n恶魔之眼\t🧿\n恶魔微笑\t😈\n恼怒\t🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n恼火\t🙍\n悠悠球\t🪀\n您好\t🫂\n您要什么\t🤌\n悬挂\t🚟\n悬挂式单轨\t🚟\n悬挂滑翔\t🪂\n悲伤\t🥹\n\
情书\t💌\n情人旅馆\t🏩\n情人酒店\t🏩\n情侣\t💑🧑\u200D🤝\u200D🧑👭👫👬💏👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨\n情侣: 女人女人\t👩\u200D❤\uFE0F\u200D👩\n情侣: 女人男人\t👩\u200D❤\uFE0F\u200D👨\n情侣: 男人男人\t👨\u200D❤\uFE0F\u200D👨\n\
情侣酒店\t🏩\n情绪\t🥹\n情节\t🪥\n惊\t😲\n惊吓\t🤯\n惊吓大叫的脸\t😱\n惊喜\t🫨🎁\n惊奇\t🫢\n惊愕\t🫢\n惊慌\t🫨\n惊讶\t🫢😲😦😰🙀❗\uFE0F\n惊讶的脸\t😲\n惭愧\t🙇\n想\t🤔\n想一想\t🤔\n想事情\t🤔\n\
想你\t😘\n想法\t💭💡\n想睡\t😪😴💤\n意外\t🤭😟😦\n意大利面\t🍝\n意粉\t🍝\n意面\t🍝\n感冒\t😷\n感动\t🥲\n感动的\t🥲\n感叹\t❗\uFE0F\n感叹号\t❗\uFE0F\n感叹疑问号\t⁉\uFE0F\n感恩\t🙏\n感恩的\t🥲\n\
感恩节\t🦃\n感情\t🩷🩵🩶\n感激\t🥲🥹\n感谢\t🥹🙇🫂\n愤怒\t😤😠🗯\uFE0F\n愤怒话语气泡\t🗯\uFE0F\n愿望\t🧞\n慢\t🦥\n懊悔\t🙇\n懒\t🦥\n戏剧\t🎭\uFE0F\n成人\t🧑👨👨\u200D🦰👨\u200D🦱👨\u200D🦳👨\u200D🦲🧑\u200D🦰🧑\u200D🦱\n\
成人: 卷发\t🧑\u200D🦱\n成人: 白发\t🧑\u200D🦳\n成人: 秃顶\t🧑\u200D🦲\n成人: 红发\t🧑\u200D🦰\n成功\t✌\uFE0F\n成长\t📈\n我不信\t😮\n我参加\t🙋\n我可以帮忙\t🙋\n我哪知\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n我爱你\t🥰😍😘😚💘💝💖💗\n\
我猜的\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n我的天\t😮😯\n我的天哪\t🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n我知道\t🙋\n戒指\t💍\n战争\t🪖\n战士\t🪖\n战斗\t🥷\n战死\t⚔\uFE0F\n戳\t🫵\n戴兔耳朵的人\t👯\n戴助听器的耳朵\t🦻\n\
戴单眼镜的脸\t🧐\n戴口罩\t😷\n戴口罩的脸\t😷\n戴头巾的人\t👳\n戴头巾的女人\t👳\u200D♀\uFE0F🧕\n戴头巾的男人\t👳\u200D♂\uFE0F\n戴头纱的人\t👰\n戴头纱的女人\t👰\u200D♀\uFE0F\n戴头纱的新娘\t👰\n戴头纱的男人\t👰\u200D♂\uFE0F\n\
戴王冠的人\t🫅\n戴瓜皮帽的人\t👲\n户外\t🥾\n房\t🏘\uFE0F\n房子\t🏠\uFE0F🪴🏘\uFE0F🏡\n房屋\t🏠\uFE0F\n房屋建筑\t🏘\uFE0F\n房车\t🚙\n房门\t🚪\n房间\t🚪\n所罗门群岛\t🇸🇧\n扁面包\t🫓\n扇\t🪭\n扇动\t🪭\n\
扇子\t🪭\n手\t👋🤚🖐\uFE0F✋\uFE0F🖖🫱🫲🫳\n手动\t👨\u200D🦽👩\u200D🦽\n手动轮椅\t🦽\n手势\t🤌🙆🙋\u200D♂\uFE0F\n手套\t🧤🥎🥊\n手拉手\t👭👫👬\n手拉手的一男一女\t👫\n手拉手的两个人\t🧑\u200D🤝\u200D🧑\n\
手拉手的两个女人\t👭\n手拉手的两个男人\t👬\n手拿\t👝\n手拿包\t👝\n手指\t🤌🤏🤞🫵\n手掌\t🖐\uFE0F🪬\n手推车\t🛒\n手提包\t👜💼\n手提电脑\t💻\uFE0F\n手提电话\t📱\n手提箱\t🧳\n手撕日历\t📆\n\
手机\t📱🤳📲📵📶📳📴🆑\n手机关机\t📴\n手杖\t🩼\n手枪\t🔫\n手柄\t🎮\uFE0F\n手牵手的人\t🧑\u200D🤝\u200D🧑\n手球\t🤾🤾\u200D♂\uFE0F🤾\u200D♀\uFE0F\n手电\t🔦\n手电筒\t🔦\n手纸\t🧻\n手背\t🤚\n手臂\t🦾\n手表\t⌚\uFE0F\n\
手袋\t👝\n手风琴\t🪗\n扑克\t♠\uFE0F♥\uFE0F♦\uFE0F♣\uFE0F🃏\n扑克小丑\t🃏\n打\t👊\n打乱\t🔀\n打击乐器\t🪇\n打勾\t✅\uFE0F☑\uFE0F✔\uFE0F\n打印\t🖨\uFE0F\n打印机\t🖨\uFE0F\n打呵欠\t🥱\n打呼\t😴💤\n打哈欠\t🥱\n打哈欠的脸\t🥱\n\
打喷嚏\t🤧\n打喷嚏的脸\t🤧\n打嗝\t🫧\n打字\t⌨\uFE0F🔠🔡🔢🔣🔤\n打开\t📖📬\uFE0F📂🔓\uFE0F\n打开文件夹\t📂\n打开的书本\t📖\n打开的文件夹\t📂\n打开的锁\t🔓\uFE0F\n打扫\t🧹\n打扰\t🦡\n打折\t🈹\n\
打斗\t🥷\n打板\t🎬\uFE0F\n打架\t🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n打滚\t🤣\n打球\t⛹\uFE0F🏀\n打电话给我\t🤙\n打结\t🪢\n打绷带\t🤕\n打针\t💉\n打雷\t🌩\uFE0F\n打高尔夫的人\t🏌\uFE0F\n扔\t🤾\u200D♀\uFE0F\n扔掉\t🫳\n扣针\t🧷\n\
执照\t🪪\n扩音器\t📣📢\n扫地\t🧹\n扫帚\t🧹\n扫描\t🖨\uFE0F\n扬声器\t🔇🔈\uFE0F🔉🔊\n扬声器关闭\t🔇\n扬尘而去\t💨\n扭曲食品\t🥨\n扳手\t🔧🛠\uFE0F\n扶额\t🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n技工\t🧑\u200D🔧👨\u200D🔧👩\u200D🔧\n\
抓\t🪝\n投\t🤾\n投影仪\t📽\uFE0F\n投球\t🤾🤾\u200D♀\uFE0F\n投票\t🗳\uFE0F\n投票箱\t🗳\uFE0F\n抗拒\t🥹\n折扇\t🪭\n折扣\t🈹\n抛\t🤾🤾\u200D♀\uFE0F\n抛接\t🤹\n抛接杂耍\t🤹\n抛接球\t🤹🤹\u200D♂\uFE0F\n护士\t🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F\n\
护手\t💅\n护照\t🛂\n护照检查\t🛂\n护目\t🥽\n护目镜\t🥽\n护眼\t🥽\n护肤霜\t🧴\n护身符\t🧿🪬\n报到\t🛫\n报纸\t📰🗞\uFE0F\n报纸卷\t🗞\uFE0F\n报道\t📰\n披肩\t🥻\n披萨\t🍕\n抱\t🤗\n抱抱\t🤗🫂\n抽烟\t🚬🚭\uFE0F\n\
拄盲杖的人\t🧑\u200D🦯\n拄盲杖的女人\t👩\u200D🦯\n拄盲杖的男人\t👨\u200D🦯\n担心\t😟😓🫦\n担忧\t😟\n拇指\t👍\uFE0F\n拇指向上\t👍\uFE0F\n拇指向下\t👎\uFE0F\n拉丁字母\t🔤\n拉丁字母键\t🔤\n拉丁文\t🔠🔡🔤\n\
拉手\t🧑\u200D🤝\u200D🧑\n拉炮\t🎉\n拉炮彩带\t🎉\n拉面\t🍜\n拍手\t👏🪭\n拍摄\t📹\uFE0F\n拍照\t📷\uFE0F📸\n拍电影\t🎬\uFE0F\n拐杖\t🩼👨\u200D🦯👩\u200D🦯🦯\n拒绝\t🫷🫸\n拖拉机\t🚜\n拖车\t🚛\n招摇\t🦚\n拜托\t🥹🙏\n\
拜金\t🤑\n拥抱\t🤗🫂\n拨弄头发\t💁\n拨浪鼓\t🪇\n拳\t👊\n拳击\t🥊\n拳击手套\t🥊\n拳头\t✊\uFE0F🤛🤜\n拼图\t🧩\n拼贴\t📌\n拿着\t🫴\n拿起\t🫳\n持票人\t🐍\n挂钩\t🪝\n指\t🫵🈯\uFE0F\n指上\t👆\uFE0F☝\uFE0F\n\
指下\t👇\uFE0F\n指南针\t🧭\n指右\t👉\uFE0F\n指向\t🫵📦\uFE0F\n指向观察者的食指\t🫵\n指左\t👈\uFE0F\n指引\t🦮\n指甲油\t💅\n指示牌\t🚸\n按摩\t💆💆\u200D♂\uFE0F💆\u200D♀\uFE0F\n按钉\t📌\n按钮\t✅\uFE0F🅰\uFE0F🆎🅱\uFE0F🆓🆖🅾\uFE0F🔘\n\
按键\t⌨\uFE0F#\uFE0F⃣*\uFE0F⃣0\uFE0F⃣1\uFE0F⃣2\uFE0F⃣3\uFE0F⃣4\uFE0F⃣\n按键: #\t#\uFE0F⃣\n按键: *\t*\uFE0F⃣\n按键: 0\t0\uFE0F⃣\n按键: 1\t1\uFE0F⃣\n按键: 10\t🔟\n按键: 2\t2\uFE0F⃣\n按键: 3\t3\uFE0F⃣\n按键: 4\t4\uFE0F⃣\n按键: 5\t5\uFE0F⃣\n按键: 6\t6\uFE0F⃣\n\
按键: 7\t7\uFE0F⃣\n按键: 8\t8\uFE0F⃣\n按键: 9\t9\uFE0F⃣\n挎包\t👜\n挑眉\t🤨\n挖\t⛏\uFE0F\n挖掘\t⛏\uFE0F\n挖苦\t🤌\n挤眉弄眼\t😜\n挥手\t👋\n挥拳过来\t👊\n振动\t📳\n振动模式\t📳\n捂上嘴巴\t🙊\n捂嘴\t🙊\n捂嘴而笑\t🤭\n\
捂脸\t🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n捏合的手势\t🤏\n捏手指\t🤌\n捏着\t🤏\n捕鱼\t🦦\n捕鼠器\t🪤\n捡起\t🫳\n换尿片\t🚼\uFE0F\n换汇\t💱\n捷运\t🚇\uFE0F🚉🚊\n掌心向上托起\t🤲\n掌心向上的手\t🫴\n掌心向下的手\t🫳\n\
排灯节\t🪔\n排球\t🏐\n排骨\t🍖🥩\n掠夺\t🏴\u200D☠\uFE0F\n探戈\t💃\n接住\t🫴\n接吻\t💋🫦💏👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨👩\u200D❤\uFE0F\u200D💋\u200D👩\n接收\t📲📨📥\uFE0F\n接水\t🚰\n接球\t🤾🤾\u200D♀\uFE0F\n\
接种\t💉\n接触\t🔭📡\n控制\t🎛\uFE0F\n控制旋钮\t🎛\uFE0F\n推\t🫷🫸\n推出按钮\t⏏\uFE0F\n推杆进球\t🏌\uFE0F\n掷骰子\t🎲\n提供\t🫴\n提取\t🛄\n提取行李\t🛄\n提款机\t🏧\n提琴\t🎻\n提示丝带\t🎗\uFE0F\n插头\t🔌\n\
握手\t🤝🫱🫲🧑\u200D🤝\u200D🧑\n握拳\t✊\uFE0F\n搋子\t🪠\n搏动\t💗\n搏动的心\t💗\n搏斗\t🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n搜索\t🔍\uFE0F🔎\n搞定\t☑\uFE0F\n搬砖\t👷\n搬运\t🚛\n摄像机\t📹\uFE0F🎥\n摄录机\t🎥\n摄影\t🎥📷\uFE0F\n\
摄影机\t🎥📹\uFE0F🎦\n摆姿势\t🙆\n摇\t🪇\n摇动\t🪇\n摇滚\t🤘\n摇滚歌手\t🧑\u200D🎤👨\u200D🎤👩\u200D🎤\n摇滚精神\t🤘\n摇白旗\t🏳\uFE0F\n摇黑棋\t🏴\n摊手\t👐\n摔跤\t🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n摔跤比赛\t🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n\
摔跤选手\t🤼\n摩埃\t🗿\n摩天轮\t🎡\n摩托\t🏍\uFE0F\n摩托艇\t🛥\uFE0F\n摩托车\t🏍\uFE0F🛵\n摩羯\t♑\uFE0F\n摩羯座\t♑\uFE0F🐐\n摩艾\t🗿\n摩艾石像\t🗿\n撅嘴\t🙎\n撅嘴女\t🙎\u200D♀\uFE0F\n撅嘴男\t🙎\u200D♂\uFE0F\n撅嘴的人\t🙎\n\
撞\t💥\n撩拨\t😉\n播放\t▶\uFE0F⏯\uFE0F\n播放或暂停\t⏯\uFE0F\n播放或暂停按钮\t⏯\uFE0F\n播放按钮\t▶\uFE0F\n擂台争霸\t🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n操控杆\t🕹\uFE0F\n操纵\t🤹🤹\u200D♂\uFE0F\n擦拭神灯\t🧞\n攀岩\t🧗\n攀岩者\t🧗\n\
攀爬的人\t🧗\n攀爬的女人\t🧗\u200D♀\uFE0F\n攀爬的男人\t🧗\u200D♂\uFE0F\n收件箱\t📥\uFE0F📤\uFE0F\n收信\t📨📥\uFE0F\n收到\t🫡\n收到来信\t📨\n收到邮件\t📨📥\uFE0F\n收据\t🧾\n收条\t🧾\n收纳\t🗄\uFE0F\n收费\t🈂\uFE0F\n收起的伞\t🌂\n\
收邮件\t📩\n收钱\t💳\uFE0F\n收音机\t📻\uFE0F\n改造\t👷\n放下\t📪\uFE0F\n放声大哭\t😭\n放声大哭的脸\t😭\n放大\t🔍\uFE0F🔎\n放大镜\t🔍\uFE0F🔎\n放射性\t☢\uFE0F\n放屁\t💨\n放映机\t📽\uFE0F\n放松\t☺\uFE0F💆🧖🧘\n放松点\t🤌\n\
救命\t🆘\n救护车\t🚑\uFE0F\n救援\t🛟\n救援人员头盔\t⛑\uFE0F\n救火\t👨\u200D🚒👩\u200D🚒\n救火车\t🚒\n救生\t🛟\n救生圈\t🛟\n救生用具\t🛟\n救生衣\t🦺\n教堂\t⛪\uFE0F💒\n教学楼\t🏫\n教师\t🧑\u200D🏫👨\u200D🏫👩\u200D🏫\n\
教授\t🧑\u200D🏫👨\u200D🏫👩\u200D🏫\n教育\t📔📗📘📙📚\uFE0F\n敞蓬小型载货卡车\t🛻\n散步\t🚶\n敬畏\t🫢\n敬礼\t🫡🖖\n敬神\t🛐\n数字\t🔢\n数学\t📏📐➕\uFE0F➖\uFE0F➗\uFE0F🟰\n数学家\t👨\u200D🔬👩\u200D🔬\n敲\t🪘🔨\n\
整点\t🕛\uFE0F\n文书\t📃📄\n文件\t📄📃💼📁📂🗃\uFE0F\n文件夹\t📁📂🗂\uFE0F\n文件柜\t🗄\uFE0F\n文具\t📁📂🗒\uFE0F📏📐\n文档\t📃📄\n斋戒月\t☪\uFE0F\n斑点\t🦒\n斑马\t🦓\n斜眼笑\t😆\n斧头\t🪓\n斯波克\t🖖\n\
斯洛文尼亚\t🇸🇮\n新\t🆕\n新喀里多尼亚\t🇳🇨\n新娘\t👰\n新干线\t🚄🚅\n新手\t🔰\n新月\t🌑🌚\n新月形\t🌙\n新月形面包\t🥐\n新生儿\t👨\u200D🍼🧑\u200D🍼🍼\n新的\t🆕\n新郎\t🤵\n新闻\t📰🗞\uFE0F\n\
新鲜空气\t🪟\n方位\t⬆\uFE0F↗\uFE0F↘\uFE0F⬇\uFE0F\n方向\t🧭⬆\uFE0F↗\uFE0F➡\uFE0F↘\uFE0F↙\uFE0F⬅\uFE0F↖\uFE0F\n方块\t♦\uFE0F🟥🟧🟨🟩🟦🟪🟫\n方块内有点\t💠\n方城之战\t🀄\uFE0F\n方形\t⏹\uFE0F❎\uFE0F⬛\uFE0F⬜\uFE0F◼\uFE0F◻\uFE0F◾\uFE0F◽\uFE0F\n方格\t🏁\n\
方框\t🟥🟧🟨🟩🟦🟪🟫\n方片\t♦\uFE0F🔶🔷🔸🔹\n施工\t🏗\uFE0F🚧🔨\n旅客\t🛳\uFE0F⛴\uFE0F🚢\n旅行\t🚂🚃🚢✈\uFE0F🚁🚀🧳🗿\n旅馆\t🏨🏩\n旋转\t💞💈\n旋转木马\t🎠\n旋钮\t🎛\uFE0F\n旋风\t🌪\uFE0F🌀\n\
旗\t🚩🎌🏳\uFE0F\u200D🌈🇦🇨🇦🇩🇦🇪🇦🇫🇦🇬\n旗: 不丹\t🇧🇹\n旗: 东帝汶\t🇹🇱\n旗: 中国\t🇨🇳\n旗: 中国澳门特别行政区\t🇲🇴\n旗: 中国香港特别行政区\t🇭🇰\n旗: 中非共和国\t🇨🇫\n\
旗: 丹麦\t🇩🇰\n旗: 乌克兰\t🇺🇦\n旗: 乌兹别克斯坦\t🇺🇿\n旗: 乌干达\t🇺🇬\n旗: 乌拉圭\t🇺🇾\n旗: 也门\t🇾🇪\n旗: 亚美尼亚\t🇦🇲\n旗: 以色列\t🇮🇱\n旗: 伊拉克\t🇮🇶\n旗: 伊朗\t🇮🇷\n\
旗: 伯利兹\t🇧🇿\n旗: 佛得角\t🇨🇻\n旗: 俄罗斯\t🇷🇺\n旗: 保加利亚\t🇧🇬\n旗: 克罗地亚\t🇭🇷\n旗: 关岛\t🇬🇺\n旗: 冈比亚\t🇬🇲\n旗: 冰岛\t🇮🇸\n旗: 几内亚\t🇬🇳\n旗: 几内亚比绍\t🇬🇼\n\
旗: 列支敦士登\t🇱🇮\n旗: 刚果（布）\t🇨🇬\n旗: 刚果（金）\t🇨🇩\n旗: 利比亚\t🇱🇾\n旗: 利比里亚\t🇱🇷\n旗: 加拿大\t🇨🇦\n旗: 加纳\t🇬🇭\n旗: 加纳利群岛\t🇮🇨\n旗: 加蓬\t🇬🇦\n旗: \
匈牙利\t🇭🇺\n旗: 北马其顿\t🇲🇰\n旗: 北马里亚纳群岛\t🇲🇵\n旗: 南乔治亚和南桑威奇群岛\t🇬🇸\n旗: 南极洲\t🇦🇶\n旗: 南苏丹\t🇸🇸\n旗: 南非\t🇿🇦\n旗: 博茨瓦纳\t🇧🇼\n旗: 卡塔尔\t🇶🇦\n\
旗: 卢旺达\t🇷🇼\n旗: 卢森堡\t🇱🇺\n旗: 印度\t🇮🇳\n旗: 印度尼西亚\t🇮🇩\n旗: 危地马拉\t🇬🇹\n旗: 厄瓜多尔\t🇪🇨\n旗: 厄立特里亚\t🇪🇷\n旗: 叙利亚\t🇸🇾\n旗: 古巴\t🇨🇺\n旗: 台湾\t🇹🇼\n\
旗: 吉尔吉斯斯坦\t🇰🇬\n旗: 吉布提\t🇩🇯\n旗: 哈萨克斯坦\t🇰🇿\n旗: 哥伦比亚\t🇨🇴\n旗: 哥斯达黎加\t🇨🇷\n旗: 喀麦隆\t🇨🇲\n旗: 图瓦卢\t🇹🇻\n旗: 土库曼斯坦\t🇹🇲\n旗: 土耳其\t🇹🇷\n\
旗: 圣卢西亚\t🇱🇨\n旗: 圣基茨和尼维斯\t🇰🇳\n旗: 圣多美和普林西比\t🇸🇹\n旗: 圣文森特和格林纳丁斯\t🇻🇨\n旗: 圣皮埃尔和密克隆群岛\t🇵🇲\n旗: 圣诞岛\t🇨🇽\n旗: 圣赫勒拿\t🇸🇭\n旗: \
圣马力诺\t🇸🇲\n旗: 圭亚那\t🇬🇾\n旗: 坦桑尼亚\t🇹🇿\n旗: 埃及\t🇪🇬\n旗: 埃塞俄比亚\t🇪🇹\n旗: 基里巴斯\t🇰🇮\n旗: 塔吉克斯坦\t🇹🇯\n旗: 塞内加尔\t🇸🇳\n旗: 塞尔维亚\t🇷🇸\n旗: \
塞拉利昂\t🇸🇱\n旗: 塞浦路斯\t🇨🇾\n旗: 塞舌尔\t🇸🇨\n旗: 墨西哥\t🇲🇽\n旗: 多哥\t🇹🇬\n旗: 多米尼克\t🇩🇲\n旗: 多米尼加共和国\t🇩🇴\n旗: 奥兰群岛\t🇦🇽\n旗: 奥地利\t🇦🇹\n旗: 委内瑞拉\t🇻🇪\n\
旗: 孟加拉国\t🇧🇩\n旗: 安哥拉\t🇦🇴\n旗: 安圭拉\t🇦🇮\n旗: 安提瓜和巴布达\t🇦🇬\n旗: 安道尔\t🇦🇩\n旗: 密克罗尼西亚\t🇫🇲\n旗: 尼加拉瓜\t🇳🇮\n旗: 尼日利亚\t🇳🇬\n旗: 尼日尔\t🇳🇪\n\
旗: 尼泊尔\t🇳🇵\n旗: 巴勒斯坦领土\t🇵🇸\n旗: 巴哈马\t🇧🇸\n旗: 巴基斯坦\t🇵🇰\n旗: 巴巴多斯\t🇧🇧\n旗: 巴布亚新几内亚\t🇵🇬\n旗: 巴拉圭\t🇵🇾\n旗: 巴拿马\t🇵🇦\n旗: 巴林\t🇧🇭\n旗: \
巴西\t🇧🇷\n旗: 布基纳法索\t🇧🇫\n旗: 布隆迪\t🇧🇮\n旗: 希腊\t🇬🇷\n旗: 帕劳\t🇵🇼\n旗: 库克群岛\t🇨🇰\n旗: 库拉索\t🇨🇼\n旗: 开曼群岛\t🇰🇾\n旗: 德国\t🇩🇪\n旗: 意大利\t🇮🇹\n旗: \
所罗门群岛\t🇸🇧\n旗: 托克劳\t🇹🇰\n旗: 拉脱维亚\t🇱🇻\n旗: 挪威\t🇳🇴\n旗: 捷克\t🇨🇿\n旗: 摩尔多瓦\t🇲🇩\n旗: 摩洛哥\t🇲🇦\n旗: 摩纳哥\t🇲🇨\n旗: 文莱\t🇧🇳\n旗: 斐济\t🇫🇯\n旗: \
斯威士兰\t🇸🇿\n旗: 斯洛伐克\t🇸🇰\n旗: 斯洛文尼亚\t🇸🇮\n旗: 斯里兰卡\t🇱🇰\n旗: 新加坡\t🇸🇬\n旗: 新喀里多尼亚\t🇳🇨\n旗: 新西兰\t🇳🇿\n旗: 日本\t🇯🇵\n旗: 智利\t🇨🇱\n旗: 朝鲜\t🇰🇵\n\
旗: 柬埔寨\t🇰🇭\n旗: 根西岛\t🇬🇬\n旗: 格林纳达\t🇬🇩\n旗: 格陵兰\t🇬🇱\n旗: 格鲁吉亚\t🇬🇪\n旗: 梵蒂冈\t🇻🇦\n旗: 欧盟\t🇪🇺\n旗: 比利时\t🇧🇪\n旗: 毛里塔尼亚\t🇲🇷\n旗: 毛里求斯\t🇲🇺\n\
旗: 汤加\t🇹🇴\n旗: 沙特阿拉伯\t🇸🇦\n旗: 法国\t🇫🇷\n旗: 法属圭亚那\t🇬🇫\n旗: 法属波利尼西亚\t🇵🇫\n旗: 法罗群岛\t🇫🇴\n旗: 波兰\t🇵🇱\n旗: 波多黎各\t🇵🇷\n旗: 波斯尼亚和黑塞哥维那\t🇧🇦\n\
旗: 泰国\t🇹🇭\n旗: 泽西岛\t🇯🇪\n旗: 津巴布韦\t🇿🇼\n旗: 洪都拉斯\t🇭🇳\n旗: 海地\t🇭🇹\n旗: 澳大利亚\t🇦🇺\n旗: 爱尔兰\t🇮🇪\n旗: 爱沙尼亚\t🇪🇪\n旗: 牙买加\t🇯🇲\n旗: 特克斯和凯科斯群岛\t🇹🇨\n\
旗: 特立尼达和多巴哥\t🇹🇹\n旗: 特里斯坦-达库尼亚群岛\t🇹🇦\n旗: 玻利维亚\t🇧🇴\n旗: 瑙鲁\t🇳🇷\n旗: 瑞典\t🇸🇪\n旗: 瑞士\t🇨🇭\n旗: 瓜德罗普\t🇬🇵\n旗: 瓦利斯和富图纳\t🇼🇫\n旗: \
瓦努阿图\t🇻🇺\n旗: 白俄罗斯\t🇧🇾\n旗: 百慕大\t🇧🇲\n旗: 皮特凯恩群岛\t🇵🇳\n旗: 直布罗陀\t🇬🇮\n旗: 福克兰群岛\t🇫🇰\n旗: 科威特\t🇰🇼\n旗: 科摩罗\t🇰🇲\n旗: 科特迪瓦\t🇨🇮\n旗: \
科科斯（基林）群岛\t🇨🇨\n旗: 科索沃\t🇽🇰\n旗: 秘鲁\t🇵🇪\n旗: 突尼斯\t🇹🇳\n旗: 立陶宛\t🇱🇹\n旗: 索马里\t🇸🇴\n旗: 约旦\t🇯🇴\n旗: 纳米比亚\t🇳🇦\n旗: 纽埃\t🇳🇺\n旗: 缅甸\t🇲🇲\n\
旗: 罗马尼亚\t🇷🇴\n旗: 美国\t🇺🇸\n旗: 美属维尔京群岛\t🇻🇮\n旗: 美属萨摩亚\t🇦🇸\n旗: 老挝\t🇱🇦\n旗: 联合国\t🇺🇳\n旗: 肯尼亚\t🇰🇪\n旗: 芬兰\t🇫🇮\n旗: 苏丹\t🇸🇩\n旗: 苏里南\t🇸🇷\n\
旗: 英国\t🇬🇧\n旗: 英属印度洋领地\t🇮🇴\n旗: 英属维尔京群岛\t🇻🇬\n旗: 荷兰\t🇳🇱\n旗: 荷属圣马丁\t🇸🇽\n旗: 莫桑比克\t🇲🇿\n旗: 莱索托\t🇱🇸\n旗: 菲律宾\t🇵🇭\n旗: 萨尔瓦多\t🇸🇻\n\
旗: 萨摩亚\t🇼🇸\n旗: 葡萄牙\t🇵🇹\n旗: 蒙古\t🇲🇳\n旗: 蒙特塞拉特\t🇲🇸\n旗: 西撒哈拉\t🇪🇭\n旗: 西班牙\t🇪🇸\n旗: 诺福克岛\t🇳🇫\n旗: 贝宁\t🇧🇯\n旗: 赞比亚\t🇿🇲\n旗: 赤道几内亚\t🇬🇶\n\
旗: 越南\t🇻🇳\n旗: 阿塞拜疆\t🇦🇿\n旗: 阿富汗\t🇦🇫\n旗: 阿尔及利亚\t🇩🇿\n旗: 阿尔巴尼亚\t🇦🇱\n旗: 阿拉伯联合酋长国\t🇦🇪\n旗: 阿曼\t🇴🇲\n旗: 阿根廷\t🇦🇷\n旗: 阿森松岛\t🇦🇨\n\
旗: 阿鲁巴\t🇦🇼\n旗: 韩国\t🇰🇷\n旗: 马尔代夫\t🇲🇻\n旗: 马恩岛\t🇮🇲\n旗: 马拉维\t🇲🇼\n旗: 马提尼克\t🇲🇶\n旗: 马来西亚\t🇲🇾\n旗: 马约特\t🇾🇹\n旗: 马绍尔群岛\t🇲🇭\n旗: 马耳他\t🇲🇹\n\
旗: 马达加斯加\t🇲🇬\n旗: 马里\t🇲🇱\n旗: 黎巴嫩\t🇱🇧\n旗: 黑山\t🇲🇪\n旗帜\t🎌🏳\uFE0F\u200D🌈🏳\uFE0F\u200D⚧\uFE0F\n旗杆上的三角旗\t🚩\n旗杆上的旗帜\t🚩\n旗标\t📫\uFE0F📪\uFE0F📬\uFE0F📭\uFE0F\n无\t🈚\uFE0F\n无人荒岛\t🏝\uFE0F\n\
无声\t🔇🔕\n无奈\t😮\u200D💨🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n无尽\t♾\uFE0F\n无峰驼\t🦙\n无待收信件\t📪\uFE0F📭\uFE0F\n无感\t😐\uFE0F\n无所谓\t🫥🫤🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n无新信件\t📭\uFE0F📪\uFE0F\n无柄茶杯\t🍵\n无神论\t⚛\uFE0F\n\
无穷大\t♾\uFE0F\n无线\t🛜\n无线电\t📻\uFE0F\n无聊\t🫤🥱\n无脊椎动物\t🪼\n无视\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n无语\t😑🙄😰🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n无轨电车\t🚎\n无障碍\t🦾🦿🦻🧏🧑\u200D🦯👨\u200D🦯👩\u200D🦯🧑\u200D🦼\n\
日元\t💴💹\n日元升值\t💹\n日元汇率\t💹\n日出\t🌅🌄\n日历\t📅📆🗓\uFE0F\n日币\t💴💹\n日式饭团\t🍙\n日文\t🈁🈂\uFE0F🈷\uFE0F🈶🈯\uFE0F🉐🈹🈚\uFE0F\n日文sa\t🈂\uFE0F\n日文的“免费”按钮\t🈚\uFE0F\n日文的“可接受”按钮\t🉑\n\
日文的“合格”按钮\t🈴\n日文的“开始营业”按钮\t🈺\n日文的“打折”按钮\t🈹\n日文的“收费”按钮\t🈶\n日文的“月总量”按钮\t🈷\uFE0F\n日文的“有空位”按钮\t🈳\n日文的“服务费”按钮\t🈂\uFE0F\n\
日文的“没有空位”按钮\t🈵\n日文的“申请”按钮\t🈸\n日文的“祝贺”按钮\t㊗\uFE0F\n日文的“禁止”按钮\t🈲\n日文的“秘密”按钮\t㊙\uFE0F\n日文的“议价”按钮\t🉐\n日文的“这里”按钮\t🈁\n日文的“预留”按钮\t🈯\uFE0F\n\
日期\t📅📆🗓\uFE0F\n日本\t👹👺🍙🍡🗾🏣🏯⛩\uFE0F\n日本人偶\t🎎\n日本人形\t🎎\n日本免费电话标志\t➿\uFE0F\n日本单环标志\t➰\uFE0F\n日本地图\t🗾\n日本城堡\t🏯\n日本新手驾驶标志\t🔰\n日本邮局\t🏣\n\
日落\t🌇🌆\n日记本\t📓\n日语\t🈁🈂\uFE0F🈸🈳\n旧钥匙\t🗝\uFE0F\n早晨\t☕\uFE0F🌄🌅\n早餐\t🥯🍳🥣🍴\n旱冰\t🛼\n时装\t👠\n时钟\t🕰\uFE0F🕧\uFE0F🕑\uFE0F🕒\uFE0F🕓\uFE0F🕔\uFE0F🕠\uFE0F🕕\uFE0F\n时间\t⌛\uFE0F⌚\uFE0F⏰\uFE0F⏲\uFE0F🕛\uFE0F🕐\uFE0F🕜\uFE0F🕝\uFE0F\n\
旺\t💥\n昂贵\t🫰\n昂首阔步\t🚶\n昆虫\t🦋🐛🐝🪲🐞🦗🪳🕷\uFE0F\n明亮\t🔆\n明星\t🧑\u200D🎤👨\u200D🎤👩\u200D🎤\n昏昏欲睡\t🥱\n昏暗\t🔅\n星\t✴\uFE0F\n星号\t✳\uFE0F\n星巴克\t☕\uFE0F\n星座\t🐟\uFE0F⚖\uFE0F♈\uFE0F♉\uFE0F♊\uFE0F♋\uFE0F♌\uFE0F♍\uFE0F\n\
星星\t⭐\uFE0F💫🌟✨\uFE0F\n星月\t☪\uFE0F\n星空\t🌃🌠🌌\n星际\t👽\uFE0F👾\n星际迷航\t🖖\n春天\t🪻\n是\t🫡\n是特拉迪瓦尔\t🎻\n显微镜\t🔬\n显示器\t🖥\uFE0F\n显示屏\t🖥\uFE0F\n晕\t😵\u200D💫🌀\n晕头\t😵\n晕头的脸\t😵\n\
晕头转向\t😵🫨\n晚上\t🌃🌉\n晚安\t😴🥱💤🛌\n晚餐\t🍽\uFE0F🍴\n景色\t🪟\n晴\t☀\uFE0F🌤\uFE0F\n晴偶有云\t🌤\uFE0F\n晴天\t☀\uFE0F\n晴时多云偶阵雨\t🌦\uFE0F\n晴转雨\t🌦\uFE0F\n智力游戏\t🧩\n智慧\t🧠\n智者\t🧙\n\
智能\t🧠\n智能手机\t📱📲🛜\n暂停\t🫷🫸⏯\uFE0F⏸\uFE0F\n暂停按钮\t⏸\uFE0F\n暗\t🔅\n暗灰\t🩶\n暗示\t🎗\uFE0F\n暴风雨\t⛈\uFE0F\n暴龙\t🦖\n暴龙君主\t🦖\n曲别针\t📎🖇\uFE0F\n曲奇\t🍪\n曲奇饼\t🍪\n曲棍球\t🏑\n\
曲线\t🪝\n曲谱\t🎼\n月\t🈷\uFE0F\n月亮\t🌑🌒🌓🌔🌕\uFE0F🌖🌗🌘\n月度\t🈷\uFE0F\n月经\t🩸\n月饼\t🥮\n有\t🈶\n有书签的页面\t📑\n有伞的海滩\t🏖\uFE0F\n有刺动物\t🪼\n有待收信件\t📫\uFE0F📬\uFE0F\n有料\t🈶\n\
有新信件\t📬\uFE0F📫\uFE0F\n有环行星\t🪐\n有电\t⚡\uFE0F\n有空位\t🈳\n有箭头的信封\t📩\n有线鼠标\t🖱\uFE0F🖲\uFE0F\n有绒毛的\t🦣\n有络腮胡子的女人\t🧔\u200D♀\uFE0F\n有络腮胡子的男人\t🧔\u200D♂\uFE0F\n有胡子的人\t🧔\n\
有蛋的巢\t🪺\n有袋目动物\t🦘\n有袋类动物\t🐨🦘\n有轨电车\t🚋\n有钱\t💰\uFE0F\n有雾\t🌁\n朋友\t👭👬👥\n服务\t🐕\u200D🦺🈂\uFE0F\n服务犬\t🐕\u200D🦺\n服务费\t🈂\uFE0F\n服务铃\t🛎\uFE0F\n服饰\t👓\uFE0F\n朔月\t🌑🌚\n\
望月\t🌕\uFE0F🌝\n望远镜\t🔭\n朝右\t🤜\n朝右的拳头\t🤜\n朝左\t🤛\n朝左的拳头\t🤛\n朝左的话语气泡\t🗨\uFE0F\n木匠\t🪚\n木塞\t🍾\n木头\t🪵🪓\n木工锯\t🪚\n木材\t🪵🪚\n木桩\t🪵\n木桶\t🪣\n木槿\t🌺\n\
木筏\t🚣\n木管乐器\t🪈\n木马\t🎠\n未成年人不宜\t🔞\n本子\t📓\n机修\t🧰\n机器人\t🤖\n机械\t⚙\uFE0F🗜\uFE0F\n机械工\t👨\u200D🔧\n机械手臂\t🦾\n机械腿\t🦿\n机长\t👨\u200D✈\uFE0F👩\u200D✈\uFE0F\n杀菌\t🧼\n杂工\t👨\u200D🔧\n\
杂技\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F🤹🤹\u200D♂\uFE0F🤹\u200D♀\uFE0F\n杂耍\t🤹🤹\u200D♂\uFE0F🤹\u200D♀\uFE0F\n权力的游戏\t🐉👑\n杏仁\t🌰\n杠铃\t🏋\uFE0F\n条\t📶\n条幅\t🎋\n条形图\t📊\n条纹\t🦓\n来信\t📨✉\uFE0F\n来电\t📲\n杯\t🥛🍵🍸\uFE0F🍺🥂🥃\n\
杰尼\t🧞\n松一口气\t😮\u200D💨\n松了口气\t😌\n松口气\t😌\n松树\t🌲🎍\n松饼\t🧇\n松鼠\t🐿\uFE0F\n板\t🛹\n板球\t🏏\n极大\t♾\uFE0F\n极客\t🤓\n极度痛苦\t😧\n极限\t🥏\n极限运动\t🥏\n果冻\t🪼\n果子\t🍭\n\
果岭\t⛳\uFE0F\n果岭旗\t⛳\uFE0F\n果汁\t🥤🧃\n果汁盒\t🧃\n枪\t🔫\n枫叶\t🍁\n枯燥\t🪴\n枯萎\t🥀\n枯萎的花\t🥀\n某种程度上\t🤏\n柑桔\t🍊\n柑橘\t🍊🍋\n柔道\t🥋\n柜\t🗄\uFE0F\n柜员机\t🏧\n柠檬\t🍋\n查找\t🔍\uFE0F🔎\n\
查询\tℹ\uFE0F\n柱\t💈\n柱形图\t📊\n柴油\t⛽\uFE0F\n标志\t🛑🪧➰\uFE0F➿\uFE0F™\uFE0F\n标点\t❓\uFE0F\n标点符号\t❣\uFE0F‼\uFE0F⁉\uFE0F❓\uFE0F❔\uFE0F❕\uFE0F❗\uFE0F〰\uFE0F\n标牌\t🪧\n标的\t🎯\n标签\t🏷\uFE0F📑🔖🗃\uFE0F\n标签页\t📑\n标记\t🏷\uFE0F\n\
标识\t🏧☢\uFE0F⬆\uFE0F↗\uFE0F➡\uFE0F↘\uFE0F↙\uFE0F⬅\uFE0F\n标语\t🪧\n标语牌\t🪧\n树\t🌲🌳🌴🎄🎋\n树叶\t🍁🍃\n树懒\t🦥\n树枝\t🪹🪺\n树袋熊\t🐨\n栗子\t🌰\n根\t🫚\n根汁啤酒\t🫚\n根茎\t🫚\n格子旗\t🏁\n格子饼\t🧇\n\
桃\t🍑\n框\t🖼\uFE0F\n桌球\t🏓\n桑拿\t🧖🧖\u200D♂\uFE0F🧖\u200D♀\uFE0F\n桑拿浴\t🧖\n桔子\t🍊\n档案\t🗃\uFE0F🗄\uFE0F\n桥\t🌉\n桶\t🪣🍯🛢\uFE0F\n梁龙\t🦕\n梅花\t♣\uFE0F\n梅花形\t💠\n梅花花色\t♣\uFE0F\n梅西\t⚽\uFE0F\n梦\t💭\n\
梦幻\t🔮\n梨\t🍐\n梯子\t🪜\n梯级\t🪜\n梳子\t🪮\n梳理\t🪮\n检查\t🛂\n棒棒糖\t🍭\n棒球\t⚾\uFE0F\n棒球帽\t🧢\n棕\t🤎🟤🟫\n棕心\t🤎\n棕榈\t🌴🥥\n棕榈树\t🌴\n棕色\t🤎👞🟫\n棕色圆\t🟤\n棕色方块\t🟫\n\
棕色爱心\t🤎\n森林之王\t🐯\n棺材\t⚰\uFE0F\n椅子\t🪑💺\n椅背\t🪑\n植物\t🏵\uFE0F🌺🪻🪴🌵\n椒盐卷饼\t🥨\n椰子\t🥥\n模仿\t🦜\n横向的红绿灯\t🚥\n横档\t🪜\n横笛\t🪈\n横线\t➖\uFE0F\n樱桃\t🍒\n樱花\t🌸\n\
橄榄\t🫒\n橄榄球\t🏈🏉\n橘子\t🍊\n橘心\t🧡\n橘皮书\t📙\n橘色\t🧡📙\n橘色方块\t🔶🔸\n橘色的心\t🧡\n橘黄色\t🔶🔸\n橙\t🧡🟠🟧\n橙心\t🧡\n橙色\t📙🟧\n橙色书本\t📙\n橙色圆\t🟠\n橙色大菱形\t🔶\n\
橙色小菱形\t🔸\n橙色方块\t🟧🔶\n橡皮\t✏\uFE0F\n橡皮擦\t✏\uFE0F\n檀岛警騎\t🚓\n欧元\t💶🪙\n欧洲\t🌍\uFE0F🏤🏰\n欧洲城堡\t🏰\n欧洲邮局\t🏤\n欧洲野牛\t🦬\n歌手\t🧑\u200D🎤👨\u200D🎤👩\u200D🎤\n歌记号\t〽\uFE0F\n\
正三角\t🔺\n正中靶心的飞镖\t🎯\n正义\t👨\u200D⚖\uFE0F👩\u200D⚖\uFE0F⚖\uFE0F♎\uFE0F\n正南\t⬇\uFE0F\n正式\t🤵👔🎩\n正教会十字\t☦\uFE0F\n正方形\t⏹\uFE0F🟥🟧🟨🟩🟦🟪🟫\n正极\t🔋\n正确\t✔\uFE0F\n正装\t🕴\uFE0F\n正负\t🧲\n\
正面朝向的小鸡\t🐥\n此处\t🈁\n武器\t🔪🔫🗡\uFE0F⚔\uFE0F🪃🛡\uFE0F\n武术\t🥋\n武警\t👮👮\u200D♀\uFE0F\n死亡\t💀☠\uFE0F⚰\uFE0F🪦⚱\uFE0F\n残月\t🌘🌙🌜\uFE0F\n残疾\t🩼♿\uFE0F\n残障\t♿\uFE0F\n母\t🐞\n母乳喂养\t🤱\n母亲\t👩\u200D🍼\n\
母婴室\t🚼\uFE0F\n母牛\t🐮\n母畜\t🦫\n母羊\t🐑\n毒牙\t🧛\n毒蕈\t🍄\n比丘尼\t🧘\u200D♀\uFE0F\n比基尼\t👙\n比心\t🫰🫶\n比萨\t🍕\n比萨饼\t🍕\n比赛\t🏃\u200D♀\uFE0F🐎🏓🥌\n毕业\t🧑\u200D🎓👨\u200D🎓👩\u200D🎓🎓\uFE0F\n\
毕业帽\t🎓\uFE0F\n毕业生\t🧑\u200D🎓\n毛\t🪒\n毛埃\t🗿\n毛毛虫\t🐛\n毛笔\t🖌\uFE0F\n毛线\t🧶\n毛线球\t🧶\n毛绒玩具\t🧸\n毛茸茸\t🐩🐑\n毛虫\t🐛\n毛豆\t🫛\n毛里塔尼亚\t🇲🇷\n民间传说\t🧜\n气候变化\t🪸\n\
气味\t👃\n气旋\t🌀\n气泡\t🫧💬💭\n气泡对话框\t💬\n气温\t🌡\uFE0F\n气炸了\t😤\n气球\t🎈💬\n氧起眉毛的脸\t🤨\n水\t🥤♨\uFE0F💧🚿🚰🚱♒\uFE0F\n水上足球\t🤽🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F\n水上运动\t🤽🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F\n\
水下\t🫧\n水族馆\t🪼\n水晶\t🔮\n水晶球\t🔮\n水果\t🍇🍈🍉🍊🍋🍌🍍🥭\n水果派\t🥧\n水果蛋糕\t🍰\n水枪\t🔫\n水桶\t🪣\n水母\t🪼\n水滴\t💧\n水牛\t🐃🦬\n水獭\t🦦\n水球\t🤽🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F\n\
水瓶\t🏺\n水瓶座\t♒\uFE0F\n水电工\t👩\u200D🔧\n水疗\t💆\n水管工\t🧑\u200D🔧👨\u200D🔧👩\u200D🔧🪠\n水管工人\t👨\u200D🔧👩\u200D🔧\n水肺\t🥽\n水饺\t🥟\n水龙头\t🚰\n永远的好朋友\t👯👯\u200D♂\uFE0F\n求救\t🆘\n求救钮\t🆘\n\
汇率\t💱\n汉堡\t🍔\n汉堡包\t🍔\n汗\t😓😅😰💦\n汗滴\t💦\n污染\t☣\uFE0F\n汤匙\t🥄\n汪星人\t🐶🐕\uFE0F\n汽水\t🥤\n汽车\t🚗🚓🚔\uFE0F🚕🚘\uFE0F🚙🛻🏎\uFE0F\n沉思\t😔🧘\n沉默\t😶\n沐浴\t🛁\n沙\t⏳\uFE0F\n\
沙冰\t🍧\n沙发\t🛋\uFE0F\n沙发和灯\t🛋\uFE0F\n沙拉\t🥗\n沙拉三明治\t🥙\n沙槌\t🪇\n沙正往下流的沙漏\t⏳\uFE0F\n沙滩\t🏖\uFE0F🩴\n沙滩伞\t🏖\uFE0F\n沙滩凉鞋\t🩴\n沙滩孤岛\t🏝\uFE0F\n沙漏\t⌛\uFE0F⏳\uFE0F\n沙漠\t🏜\uFE0F🐪🐫🌵🏝\uFE0F\n\
沙特阿拉伯\t🇸🇦\n沙球\t🪇\n沙铃\t🪇\n没可能\t😲\n没嘴\t😶\n没有反应\t😑\n没有把手的茶杯\t🍵\n没问题\t👌\n沮丧\t🫥🫤🙍\n河\t🚣\n河粉\t🍜\n河豚\t🐡\n河马\t🦛\n油\t🪔\n油桃\t🍊\n油桶\t🛢\uFE0F\n\
油泵\t⛽\uFE0F\n油炸\t🍟🍤\n油炸鹰嘴豆饼\t🧆\n油画棒\t🖍\uFE0F\n油笔\t🖊\uFE0F\n油酥点心\t🥧\n治疗\t💆💉💊\n治疗师\t🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F\n泄气\t😅\n泉\t♨\uFE0F\n泊车\t🅿\uFE0F\n法国蜗牛\t🐌\n法官\t🧑\u200D⚖\uFE0F👨\u200D⚖\uFE0F👩\u200D⚖\uFE0F\n\
法属圭亚那\t🇬🇫\n法属波利尼西亚\t🇵🇫\n法师\t🧙\n法式\t🥐🥖\n法式长条面包\t🥖\n法式长棍面包\t🥖\n法律\t🧑\u200D⚖\uFE0F👨\u200D⚖\uFE0F👩\u200D⚖\uFE0F⚖\uFE0F\n法术\t🧙\n法蒂玛\t🪬\n法蒂玛之手\t🪬\n法警\t👮👮\u200D♀\uFE0F\n\
法轮\t☸\uFE0F\n泛舟湖上\t🚣\n泠\t🏔\uFE0F🌥\uFE0F☃\uFE0F⛄\uFE0F\n泡沫\t🧼\n泡沫浴\t🛁\n泡泡\t🧋🫧\n泡泡对话框\t💭\n泡澡\t🛁\n泡菜\t🥒\n波兰饺子\t🥟\n波塞冬\t🔱\n波斯尼亚和黑塞哥维那\t🇧🇦\n波浪\t🏄\uFE0F🌊\n\
波浪嘴形\t🥴\n波浪型破折号\t〰\uFE0F\n波浪线\t〰\uFE0F\n注册\t®\uFE0F\n注册标记\t®\uFE0F\n注射器\t💉\n泪\t😢😭😿💧\n泰迪熊\t🧸\n泳衣\t🩱🩲🩳\n泳装\t🩱🩲🩳👙\n泳裤\t🩳\n泼贱\t💦\n洋葱\t🧅\n洒出\t🫗\n\
洗剂瓶\t🧴\n洗发水\t🧴\n洗发露\t🧴\n洗手\t🧼\n洗手间\t🚽🚹\uFE0F🚺\uFE0F🚻🚾\n洗漱\t🪥\n洗澡\t🛀🛁🧼\n洗澡 花洒\t🚿\n洗澡的人\t🛀\n洗衣\t🧺\n洞\t🕳\uFE0F\n津津有味\t😋\n活动助行类辅具\t🩼\n活塞\t🪠\n\
活泼\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n派\t🥧\n派对\t🥳👯👯\u200D♂\uFE0F👯\u200D♀\uFE0F🎉🪩🪇\n派对礼宾花\t🎉\n流出\t🫗\n流口水\t🤤😋\n流口水的脸\t🤤\n流星\t🌠💫\n流血\t🩸\n流通\t💱\n浅底\t🥘\n浅笑的脸\t🙂\n\
浅蓝\t🩵\n浅蓝色\t🏳\uFE0F\u200D⚧\uFE0F\n浅蓝色的心\t🩵\n浆果\t🍓🫐\n测量\t📏📐\n浓汤\t🦞\n浣熊\t🦝\n浪\t🌊\n浪漫\t💘💋💏👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨👩\u200D❤\uFE0F\u200D💋\u200D👩💑👩\u200D❤\uFE0F\u200D👨\n\
浪花\t🌊〰\uFE0F\n浮游生物\t🪼\n浮潜\t🤿\n浴室\t🪥\n浴盆\t🛀🛁\n浴缸\t🛁🛀\n海上\t🏴\u200D☠\uFE0F\n海上运动\t🏄\uFE0F\n海关\t🛃\n海妖\t🧜\n海底\t🧜\n海报\t🪧\n海洋\t🏄\uFE0F🦭🪸🪼🌊\n海洋生物\t🧜🪼\n\
海滩\t🏄\uFE0F🏄\u200D♀\uFE0F🏖\uFE0F\n海狮\t🦭\n海狸\t🦫\n海盗\t☠\uFE0F\n海盗旗\t🏴\u200D☠\uFE0F\n海绵\t🧽\n海蜇\t🪼\n海螺\t🐚\n海豚\t🐬\n海豹\t🦭\n海鲜\t🦞🦪🍢\n海龟\t🐢\n浸泡\t🧽\n涂指甲油\t💅\n消失\t🫠🫥\n\
消防\t👨\u200D🚒👩\u200D🚒\n消防员\t🧑\u200D🚒👨\u200D🚒👩\u200D🚒\n消防车\t🚒🧑\u200D🚒👨\u200D🚒👩\u200D🚒\n涌动\t💞\n涌浪\t🏄\uFE0F\n液体\t🫠\n淀粉\t🍞\n淋浴\t🚿\n淑女\t👩👩\u200D🦰👩\u200D🦱👩\u200D🦳👩\u200D🦲\n\
淘气\t🦝\n深潜\t🤿\n清晨\t🌄🌅\n清洁\t🧹🧼🫧🪥🧽\n清理\t🆑\n清真寺\t🕌\n清酒\t🍶\n清酒杯\t🍶\n清酒瓶\t🍶\n清除\t🆑\n渗透\t🧽\n渡渡鸟\t🦤\n渡船\t⛴\uFE0F\n渡轮\t⛴\uFE0F\n渡鸦\t🐦\u200D⬛\n温度\t🌡\uFE0F\n\
温度计\t🌡\uFE0F🤒\n温暖阳光\t🌞\n温泉\t♨\uFE0F\n渴望\t❤\uFE0F\u200D🔥\n游乐园\t🎠🛝🎡🎢\n游乐场\t🛝\n游乐场滑梯\t🛝\n游戏\t⛹\uFE0F⛹\uFE0F\u200D♀\uFE0F🥌🎱🎮\uFE0F🕹\uFE0F🎰🎴\n游戏手柄\t🎮\uFE0F\n游戏控制器\t🎮\uFE0F\n\
游戏操控杆\t🕹\uFE0F\n游泳\t🏊\uFE0F🏊\u200D♂\uFE0F🏊\u200D♀\uFE0F🤽🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F🛟🥽\n游泳的人\t🏊\uFE0F\n游泳者\t🏊\uFE0F\n游艇\t⛵\uFE0F\n湖\t🚣\n溅\t💦\n溜冰\t🛼⛸\uFE0F\n溜冰鞋\t🛼\n溜溜球\t🪀\n溶解\t🫠\n滑冰\t⛸\uFE0F🛼\n\
滑块\t🎚\uFE0F\n滑板\t🛹\n滑板车\t🛴\n滑梯\t🛝\n滑稽\t🤪\n滑稽的脸\t🤪\n滑翔\t🪂\n滑翔伞\t🪂\n滑雪\t🎿⛷\uFE0F🏂\uFE0F\n滑雪板\t🏂\uFE0F\n滑雪的人\t⛷\uFE0F\n滚轮提箱\t🧳\n满\t🈵\n满分\t💯\n满地打滚的笑\t🤣\n\
满天星\t🤩\n满意\t😊\n满月\t🌕\uFE0F🌝\n满眼星\t🤩\n满脸睡容\t😪\n满面寒霜\t🥶\n漂亮\t🦋\n漂浮\t🛟🫧\n演化\t🧬\n演员\t🧑\u200D🎤👩\u200D🎤🎭\uFE0F\n演奏\t🎷🎸🎹🎻\n漫步\t🚶\u200D♀\uFE0F\n漫画\t💬\n潜水\t🤿🥽\n\
潜水面罩\t🤿\n澡盆\t🛀🛁\n澳大利亚\t🐨\n澳洲\t🦘🌏\uFE0F\n激光打印\t🖨\uFE0F\n激光鼠标\t🖱\uFE0F\n激动\t💖💗\n灌木\t🪻\n火\t🔥\n火上之心\t❤\uFE0F\u200D🔥\n火大\t💢🧂\n火山\t🌋\n火灾\t👩\u200D🚒🚒🧯\n火烈鸟\t🦩\n\
火焰\t🔥\n火箭\t🚀🧑\u200D🚀👨\u200D🚀👩\u200D🚀\n火花\t❇\uFE0F🎇🧨✨\uFE0F\n火车\t🚆🚂🚄🚅🚈🚉🚝🚞\n火车头\t🚂\n火锅\t🫕\n火鸡\t🦃🍗\n灭火\t🧯\n灭火器\t🧯\n灭绝\t🦣🦤\n灯\t🚨🎃🪔🛋\uFE0F\n灯台\t🕎\n\
灯泡\t💡\n灯神\t🧞\n灯笼\t🎃🏮\n灯笼椒\t🫑\n灰\t🩶\n灰心\t🩶\n灰熊\t🐻\n灰色\t🩶\n灵柩\t⚰\uFE0F\n灵魂伴侣\t👯\n炖菜\t🥘🍲\n炖锅\t🥘\n炮竹\t🎆\n炸\t💥\n炸弹\t💣\uFE0F\n炸药\t🧨\n炸虾\t🍤\n炸豆丸子\t🧆🥙\n\
点击\t🖱\uFE0F\n点子\t💡\n点心\t🧇\n点按\t🖱\uFE0F\n点钟\t🕛\uFE0F\n烘烤食品\t🥯\n烘焙食品\t🧁\n烙饼\t🥞\n烛光\t🕯\uFE0F\n烛台\t🕎\n烛火\t🕯\uFE0F\n烟\t💨🚬\n烟火\t🎇🧨❇\uFE0F\n烟肉\t🥓\n烟花\t🎇🎆🧨\n烟草\t🚬\n\
烤\t🧇\n烤地瓜\t🍠\n烤红薯\t🍠\n烤肉串\t🥙\n烤面包\t🍞\n烧\t🔥\n热\t🫠🥵🪭\n热带\t🦩🐠🌴🍍🥭\n热带水果饮料\t🍹\n热带饮料\t🍹\n热带鱼\t🐠\n热气腾腾\t🍜☕\uFE0F♨\uFE0F\n热气腾腾面碗\t🍜\n\
热点\t🛜\n热狗\t🌭\n热茶\t🍵\n热饮\t☕\uFE0F🍵\n烹调\t🍴\n烹饪\t🍽\uFE0F🔪\n焊接\t🥽\n焦头烂额\t😖\n焦虑\t😟😰🫦\n焰火\t🎆🎇\n煎\t🍳\n煎蛋\t🍳\n煎锅\t🥘\n煎饺\t🥟\n煎饼\t🥞\n照明\t🕯\uFE0F🔦\n\
照片\t🖼\uFE0F📷\uFE0F\n照相机\t📷\uFE0F\n煮\t🫕\n煲汤\t🫕\n熄灭\t🧯\n熊\t🐻🐻\u200D❄\uFE0F🧸\n熊头\t🐻\n熊猫\t🐼\n熊猫脸\t🐼\n熊脸\t🐻\n熏\t🦨\n熏肉\t🥓\n熟\t🍎\n熟龄\t🧓\n燃料\t⛽\uFE0F\n燃油\t⛽\uFE0F\n燃烧\t❤\uFE0F\u200D🔥🔥🕯\uFE0F\n\
燕尾服\t🤵\n燕麦\t🥣\n燕麦粥\t🥣\n燥起来\t🤘\n爆\t💥\n爆发\t🌋\n爆炸\t💥🧨💣\uFE0F\n爆炸头\t🤯🪮\n爆竹\t🧨🎆\n爆米花\t🍿\n爪\t🐾\n爪印\t🐾\n爪子\t🐾\n爬\t🪜\n爬山\t🧗\n爬树\t🦥\n爬梯\t🪜\n\
爬行动物\t🦎\n爱\t😍💓❤\uFE0F\u200D🔥❤\uFE0F🩷🩵🩶🫰\n爱你\t🤟🫶\n爱你的手势\t🤟\n爱吃甜食\t🍬\n爱尔兰\t☘\uFE0F\n爱尔兰的\t🍀\n爱开玩笑\t🦦\n爱心\t🤎🤍🫰🫶\n爱情\t💘💕\n爱慕\t🥰\n爱的礼物\t💝\n\
父亲\t👨\u200D🍼\n父子情\t👨\u200D🍼\n父母和儿子\t👨\u200D👩\u200D👦👨\u200D👩\u200D👧👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👦\u200D👦👨\u200D👩\u200D👧\u200D👧👨\u200D👨\u200D👦👨\u200D👨\u200D👧👨\u200D👨\u200D👦\u200D👦\n父爱\t👨\u200D🍼\n片假名\t🈁🈂\uFE0F\n\
版权\t©\uFE0F\n牌\t♠\uFE0F♥\uFE0F♦\uFE0F♣\uFE0F🃏\n牌局\t♦\uFE0F🀄\uFE0F\n牙刷\t🪥\n牙医\t😬🦷\n牙科\t🪥\n牙科医生\t🦷\n牙齿\t🦷🪥\n牛\t🦬🐂🐄\n牛仔\t🤠\n牛仔帽脸\t🤠\n牛仔裤\t👖\n牛头\t🐮\n牛奶\t🧈🥛🧋\n\
牛排\t🥩\n牛油果\t🥑\n牛角面包\t🥐\n牡羊座\t♈\uFE0F\n牡蛎\t🦪\n牡蛎桶\t🥡\n牦牛\t🦬\n牧场主人\t👨\u200D🌾👩\u200D🌾\n牧场工\t👩\u200D🌾\n牧场工人\t👨\u200D🌾\n物理学家\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬\n物质\t⚛\uFE0F\n\
牵手\t🧑\u200D🤝\u200D🧑\n特克斯和凯科斯群岛\t🇹🇨\n特工\t🕵\uFE0F🕵\uFE0F\u200D♀\uFE0F\n特本\t👳\u200D♀\uFE0F\n特殊\t🩷🩵🩶\n特立尼达和多巴哥\t🇹🇹\n特里同\t🧜\u200D♂\uFE0F\n特里斯坦-达库尼亚群岛\t🇹🇦\n牺牲品\t♟\uFE0F\n\
犀牛\t🦏\n犄角\t😈👿\n犟\t🫏\n犬\t🐕\u200D🦺\n犯规投球\t🤾🤾\u200D♀\uFE0F\n犹太\t🕍✡\uFE0F🕎🔯\n犹太教\t🕍✡\uFE0F🕎🔯\n犹太教堂\t🕍\n犹豫不决\t🪀\n狂欢的脸\t🥳\n狂风\t🌬\uFE0F\n狐狸\t🦊\n狐狸的脸\t🦊\n\
狗\t🐕\uFE0F🦴🐶🐕\u200D🦺🐩\n狗脸\t🐶\n狡猾\t🥷🦝\n狡猾的人\t🐍\n独木舟\t🛶🚣\n独角兽\t🦄\n独角兽头\t🦄\n狮子\t🦁\n狮子头\t🦁\n狮子座\t♌\uFE0F🦁\n狼\t🐺\n狼头\t🐺\n猎豹\t🐆\n猕猴桃\t🥝\n猛然发现\t🤭\n\
猛犸\t🦣\n猛犸象\t🦣\n猩猩\t🦧\n猪\t🐖🐷🐗🐽\n猪头\t🐷\n猪排\t🥩\n猪肉\t🐖\n猪鼻子\t🐽\n猫\t🐈\uFE0F😻🐱🐈\u200D⬛\n猫咪\t🐱\n猫头鹰\t🦉\n猫熊\t🐼\n猫熊脸\t🐼\n猫科\t🐈\u200D⬛\n猫脸\t🐱😺😸😹😻😼😽🙀\n\
猫脸亲亲\t😽\n献血\t🩸\n猴\t🐵🐒🦧\n猴头\t🐵\n猴子\t🐒🙉🐵🦧\n猿\t🦧\n獭\t🦦\n獾\t🦡\n玉米\t🌽\n玉米卷饼\t🌮\n玉米煎饼\t🌯\n玉米饼\t🫓\n王冠\t🫅👑\n王后\t🫅👑\n王子\t🤴\n王室\t🫅\n\
玛丽\t🪬\n玩\t⛹\uFE0F⛹\uFE0F\u200D♀\uFE0F🛝\n玩偶\t🧸\n玩具\t🪀🧸\n玩物\t🧸\n玩球\t⛹\uFE0F\n玩耍\t🛝\n玫瑰\t🌹\n环节动物\t🪱\n现金\t💰\uFE0F💴💵💶💷💳\uFE0F💲\n现金卡\t💳\uFE0F\n玻璃杯\t🍸\uFE0F🥃🫗\n珊瑚\t🪸\n\
珊瑚礁\t🪸\n珍珠\t🦪🧋\n珍珠奶茶\t🧋\n珍珠状\t🫧\n珍珠色\t🦷\n珠子\t📿🧿\n珠宝\t💎\n班卓琴\t🪕\n球\t🏌\uFE0F⛹\uFE0F⛹\uFE0F\u200D♂\uFE0F⛹\uFE0F\u200D♀\uFE0F🤾🤾\u200D♀\uFE0F🎊⚽\uFE0F\n球座\t🏌\uFE0F\n球拍\t🎾🏏🏓🏸\n球棍\t🏑🏒🥍\n\
球洞\t⛳\uFE0F\n球穴区\t🏌\uFE0F\n球童\t🏌\uFE0F\n球网\t🥅\n球赛\t⚽\uFE0F🏐🏑\n球门\t🥅🥍\n理发\t💇💇\u200D♂\uFE0F💇\u200D♀\uFE0F💈\n理发师\t💇💈\n理发店\t💈\n理发店旋转彩柱\t💈\n理发的人\t💇\n瑜伽\t🧘\n瑜伽女\t🧘\u200D♀\uFE0F\n\
瑜伽男\t🧘\u200D♂\uFE0F\n瑞士\t🫕\n瓜皮帽\t👲\n瓢虫\t🐞\n瓦利斯和富图纳\t🇼🇫\n瓦肯\t🖖\n瓦肯举手礼\t🖖\n瓮\t⚱\uFE0F\n瓶\t🍶\n瓶子\t🍾🫙\n甘蓝\t🥬🥦\n甜\t🍦🍧🍨🍩🎂🍫🍬🍭\n甜味\t🧃\n甜品\t🍫\n\
甜点\t🧇🍡🍦🍧🍨🍩🍪🎂\n甜瓜\t🍈\n甜甜圈\t🍩\n甜蜜\t🩷\n生命\t🧬\n生日\t🥳💐🎂🎈🎉\n生日快乐\t🎂\n生日礼物\t🎁\n生日蛋糕\t🎂\n生气\t😠🥹😡🤬😾💢\n生气的恶魔\t👿\n生气的猫\t😾\n\
生气的猫脸\t😾\n生物\t🔬\n生物危害\t☣\uFE0F\n生物学\t🧫\n生物学家\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬🧫🧬\n生病\t😷🤒🤮🤧💊\n生菜\t🥬\n生蚝\t🦪\n生长\t🪴\n生闷气\t🙎\n用手势表示不的人\t🙅\n用药\t💊\n\
甲壳\t🦐\n甲虫\t🪲\n申\t🈸\n申请\t🈸\n申请书\t🈸\n申请表\t🈸\n电\t🔋💡\n电动\t👨\u200D🦼👩\u200D🦼\n电动三轮车\t🛺\n电动轮椅\t🦼\n电台\t📻\uFE0F\n电吉他\t🎸\n电子\t🪫\n电子游戏\t🎮\uFE0F🕹\uFE0F\n电子邮件\t📧✉\uFE0F📨📤\uFE0F📥\uFE0F\n\
电工\t🧑\u200D🔧👨\u200D🔧👩\u200D🔧\n电平\t🎚\uFE0F\n电平滑块\t🎚\uFE0F\n电影\t🎥🎞\uFE0F📽\uFE0F🎦\n电影摄影机\t🎥\n电影放映机\t📽\uFE0F\n电影票\t🎫\n电影胶卷\t🎞\uFE0F\n电影胶片\t🎞\uFE0F\n电影院\t🎦\n电插头\t🔌\n\
电极\t🔋\n电梯\t🛗\n电池\t🔋🪫\n电池电量不足\t🪫\n电池电量低\t🪫\n电源\t🔋🔌\n电源插头\t🔌\n电灯泡\t💡\n电筒\t🔦\n电线\t🔌\n电脑\t💻\uFE0F🖥\uFE0F⌨\uFE0F🖱\uFE0F🖲\uFE0F💽💾📀\n电脑光盘\t💽\n电脑鼠标\t🖱\uFE0F\n\
电视\t📺\uFE0F\n电视机\t📺\uFE0F\n电话\t☎\uFE0F🤙📱📲📞📵\n电话听筒\t📞\n电车\t🚃🚊🚎\n电邮\t✉\uFE0F📧📨📤\uFE0F📥\uFE0F\n电量不足\t🪫\n男\t👦👨🧔👨\u200D🦰👨\u200D🦱👨\u200D🦳👨\u200D🦲👱\u200D♂\uFE0F\n男不死族\t🧛\u200D♂\uFE0F\n\
男人\t👨🧔\u200D♂\uFE0F👨\u200D🦰👨\u200D🦱👨\u200D🦳👨\u200D🦲👨\u200D⚕\uFE0F🤵\n男人: 卷发\t👨\u200D🦱\n男人: 白发\t👨\u200D🦳\n男人: 秃顶\t👨\u200D🦲\n男人: 红发\t👨\u200D🦰\n男人女人女孩\t👨\u200D👩\u200D👧\n男人女人女孩女孩\t👨\u200D👩\u200D👧\u200D👧\n\
男人女人女孩男孩\t👨\u200D👩\u200D👧\u200D👦\n男人女人男孩\t👨\u200D👩\u200D👦\n男人女人男孩男孩\t👨\u200D👩\u200D👦\u200D👦\n男人女孩女孩\t👨\u200D👧\u200D👧\n男人女孩男孩\t👨\u200D👧\u200D👦\n男人男人女孩\t👨\u200D👨\u200D👧\n\
男人男人女孩女孩\t👨\u200D👨\u200D👧\u200D👧\n男人男人男孩\t👨\u200D👨\u200D👦\n男人男人男孩男孩\t👨\u200D👨\u200D👦\u200D👦\n男人男孩男孩\t👨\u200D👦\u200D👦\n男人鱼\t🧜\u200D♂\uFE0F🧜\n男侦探\t🕵\uFE0F\u200D♂\uFE0F\n男僵尸\t🧟\u200D♂\uFE0F\n\
男医生\t👨\u200D⚕\uFE0F\n男卫兵\t💂\u200D♂\uFE0F\n男厕\t🚹\uFE0F\n男厨师\t👨\u200D🍳\n男吸血鬼\t🧛\u200D♂\uFE0F\n男士\t🚹\uFE0F\n男妖怪\t🧞\u200D♂\uFE0F\n男子\t🫃👨\u200D🦯👨\u200D🦼👨\u200D🦽🤹\u200D♂\uFE0F\n男子侧手翻\t🤸\u200D♂\uFE0F\n男子捂脸\t🤦\u200D♂\uFE0F\n\
男子摔跤\t🤼\u200D♂\uFE0F\n男子玩水球\t🤽\u200D♂\uFE0F\n男子耸肩\t🤷\u200D♂\uFE0F\n男学生\t👨\u200D🎓\n男孩\t👦👨\u200D👩\u200D👦👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👦\u200D👦👨\u200D👨\u200D👦👨\u200D👨\u200D👦\u200D👦👩\u200D👩\u200D👦👩\u200D👩\u200D👦\u200D👦\n\
男孩节\t🎏\n男宇航员\t👨\u200D🚀\n男小精灵\t🧝\u200D♂\uFE0F\n男工人\t👨\u200D🏭\n男巫\t🧙🧙\u200D♂\uFE0F\n男建筑工人\t👷\u200D♂\uFE0F\n男性桑拿\t🧖\u200D♂\uFE0F\n男性符号\t♂\uFE0F\n男性魔术\t🧝\u200D♂\uFE0F\n男技工\t👨\u200D🔧\n\
男歌手\t👨\u200D🎤\n男治疗师\t👨\u200D⚕\uFE0F\n男法官\t👨\u200D⚖\uFE0F\n男法师\t🧙\u200D♂\uFE0F\n男消防员\t👨\u200D🚒\n男演员\t👨\u200D🎤\n男生举手\t🙋\u200D♂\uFE0F\n男生举重\t🏋\uFE0F\u200D♂\uFE0F\n男生侧手翻\t🤸\u200D♂\uFE0F\n男生冲浪\t🏄\u200D♂\uFE0F\n\
男生划船\t🚣\u200D♂\uFE0F\n男生打高尔夫\t🏌\uFE0F\u200D♂\uFE0F\n男生抛接杂耍\t🤹\u200D♂\uFE0F\n男生按摩\t💆\u200D♂\uFE0F\n男生捂脸\t🤦\u200D♂\uFE0F\n男生摔跤\t🤼\u200D♂\uFE0F\n男生派对\t👯\u200D♂\uFE0F\n男生游泳\t🏊\u200D♂\uFE0F\n男生玩手球\t🤾\u200D♂\uFE0F\n\
男生玩水球\t🤽\u200D♂\uFE0F\n男生玩球\t⛹\uFE0F\u200D♂\uFE0F\n男生理发\t💇\u200D♂\uFE0F\n男生耸肩\t🤷\u200D♂\uFE0F\n男生跑步\t🏃\u200D♂\uFE0F\n男生鞠躬\t🙇\u200D♂\uFE0F\n男生骑山地车\t🚵\u200D♂\uFE0F\n男生骑自行车\t🚴\u200D♂\uFE0F\n男白领\t👨\u200D💼\n\
男神灵\t🧞\u200D♂\uFE0F\n男科学家\t👨\u200D🔬\n男程序员\t👨\u200D💻\n男精灵\t🧚\u200D♂\uFE0F\n男老师\t👨\u200D🏫\n男舞者\t🕺\n男艺术家\t👨\u200D🎨\n男行人\t🚶\u200D♂\uFE0F\n男行尸走肉\t🧟\u200D♂\uFE0F\n男警察\t👮\u200D♂\uFE0F\n男超级大坏蛋\t🦹\u200D♂\uFE0F\n\
男超级英雄\t🦸\u200D♂\uFE0F\n男鞋\t👞\n男飞行员\t👨\u200D✈\uFE0F\n男魔术师\t🧙🧙\u200D♂\uFE0F\n画\t🖼\uFE0F\n画刷\t🖌\uFE0F\n画卷\t📜\n画家\t🧑\u200D🎨👨\u200D🎨👩\u200D🎨🎨\n画框\t🖼\uFE0F\n画棒\t🖍\uFE0F\n画画\t🎨✏\uFE0F\n画笔\t🖌\uFE0F✏\uFE0F\n\
畜群\t🦬\n番茄\t🍅\n疑惑\t😕🫤\n疑问\t❓\uFE0F\n疑问惊叹号\t⁉\uFE0F\n疟疾\t🦟\n疫苗\t💉\n疯狂\t🫨\n疯狂的脸\t🤪\n疯眼\t🤪\n疯脸\t🤪\n疲倦\t😩😫🥱🙀💤\n疲倦的猫\t🙀\n疲倦的猫脸\t🙀\n疲劳\t😩😫🙀\n\
疲惫\t😮\u200D💨😪😩😫🙀\n疾病\t🦟🪰\n疾驰\t🏎\uFE0F\n疾驰而去\t💨\n病\t🦟\n病容\t🤮\n病恹恹\t🤮\n病毒\t🦟🦠\n病菌\t😷\n痊愈\t❤\uFE0F\u200D🩹\n痛\t😧\n痛哭\t😭\n痛啊\t😧\n痛苦\t😣😧\n登山\t🧗🥾\n\
登山者\t🧗🧗\u200D♂\uFE0F🧗\u200D♀\uFE0F\n登山鞋\t🥾\n登机\t🛫\n白\t🤍⚪\uFE0F\n白十字头盔\t⛑\uFE0F\n白发\t👨\u200D🦳👩\u200D🦳🧑\u200D🦳\n白圈\t⚪\uFE0F\n白大褂\t🥼\n白心\t🤍\n白旗\t🏳\uFE0F\n白日梦\t💭\n白炽灯\t💡\n白眼\t🙄\n\
白线大方框\t⬜\uFE0F\n白线方形按钮\t🔳\n白线正方形按钮\t🔳\n白羊座\t♈\uFE0F🐏\n白色\t🤍🦷🐻\u200D❄\uFE0F⬜\uFE0F◻\uFE0F◽\uFE0F▫\uFE0F🏳\uFE0F\u200D⚧\uFE0F\n白色中小方块\t◽\uFE0F\n白色中方块\t◻\uFE0F\n白色叹号\t❕\uFE0F\n白色圆\t⚪\uFE0F\n\
白色小方块\t▫\uFE0F\n白色感叹号\t❕\uFE0F\n白色方块\t⬜\uFE0F\n白色方形按钮\t🔳\n白色旗子\t🏳\uFE0F\n白色旗帜\t🏳\uFE0F\n白色星星\t⭐\uFE0F\n白色正方形按钮\t🔳\n白色爱心\t🤍\n白色问号\t❔\uFE0F\n白花\t💮\n白衣\t🥼\n\
白边线方形按钮\t🔳\n白边线正方形按钮\t🔳\n白金汉宫\t💂\n白领\t🧑\u200D💼👨\u200D💼👩\u200D💼\n百万\t💰\uFE0F\n百分百\t💯\n百合花饰\t⚜\uFE0F\n百搭牌\t🃏\n百货公司\t🏬\n百货商城\t🏬\n百货商店\t🏬\n皂\t🧼\n\
的士\t🚕🚖\n皇冠\t👑👸\n皇室\t🫅\n皇家\t🤴👑\n皮卡\t🛻\n皮塔饼\t🫓\n皮特凯恩群岛\t🇵🇳\n皮纳塔\t🪅\n皮鞋\t👞\n皱眉\t🙍☹\uFE0F🙍\u200D♂\uFE0F🙍\u200D♀\uFE0F🙎\n皱眉女\t🙍\u200D♀\uFE0F\n皱眉男\t🙍\u200D♂\uFE0F\n\
皱眉的人\t🙍\n皱眉的脸\t☹\uFE0F\n盆景\t🪴\n盆栽\t🪴🎍\n盆栽植物\t🪴\n盆浴\t🛀\n盈凸月\t🌔\n盈月\t🌒\n盐\t🧂\n盒子\t🎁📦\uFE0F🗳\uFE0F\n盒装\t🧃\n盒饭\t🍱🥡\n盘\t🍽\uFE0F\n盘绕\t🥨\n盘腿的人\t🧘\n盘腿的女人\t🧘\u200D♀\uFE0F\n\
盘腿的男人\t🧘\u200D♂\uFE0F\n盘腿而坐\t🧘\n盛装舞步\t🐴\n盥洗室\t🚾\n目录\t📇\n目擊\t👁\uFE0F\u200D🗨\uFE0F\n目瞪口呆\t😦\n盲\t🧑\u200D🦯👨\u200D🦯👩\u200D🦯🦮🦯\n盲人\t👨\u200D🦯👩\u200D🦯🦮🦯\n盲杖\t🦯\n直升机\t🚁\n\
直升飞机\t🚁\n直尺\t📏\n直接命中\t🎯\n直方图\t📊\n直的红绿灯\t🚦\n相乘\t✖\uFE0F❌\uFE0F\n相加\t➕\uFE0F\n相恋\t👫\n相扣\t🧩\n相机\t📷\uFE0F🤳📸\n相爱\t🥰\n相等\t🟰\n相除\t➗\uFE0F\n盾\t🛡\uFE0F\n盾牌\t🛡\uFE0F\n\
眉月\t🌒\n眉毛\t🥸\n眉毛上挑的脸\t🤨\n看\t👀👁\uFE0F\n看报\t📰\n看电影\t🍿\n看电视\t📺\uFE0F\n看病\t🏥\n看这里\t🙋\n真心\t🫀\n真棒\t👍\uFE0F\n真菌\t🍄\n眨眼\t😉😘\n眨眼的脸\t😉\n眩晕的脸\t🥴\n眯眼\t😆😝\n\
眯眼吐舌\t😝\n眯眼大笑\t😆\n眼\t👁\uFE0F\n眼泪\t😂🥲😹😿💧\n眼睛\t👁\uFE0F😝👁\uFE0F\u200D🗨\uFE0F👀👓\uFE0F\n眼睛对话框\t👁\uFE0F\u200D🗨\uFE0F\n眼花\t🥴\n眼镜\t👓\uFE0F🥸😎🤓\n眼镜笑脸\t🤓\n着陆\t🛬\n睁眼捂嘴\t🫢\n\
睡\t🛏\uFE0F\n睡容\t😴\n睡眠\t🛏\uFE0F\n睡着\t💤\n睡着了\t😴\n睡觉\t😪😴🛏\uFE0F\n睿智\t🦉\n瞌睡\t😪\n矢车菊\t🪻\n知识\t📖📚\uFE0F\n短刀\t🗡\uFE0F\n短剑\t🗡\uFE0F\n短笛\t🪈\n短袜\t🧦\n短裤\t🩳🩲\n石壶\t🥌\n\
石头\t🪨\n石油\t🛢\uFE0F\n石油桶\t🛢\uFE0F\n码农\t🧑\u200D💻👨\u200D💻👩\u200D💻\n码表\t⏱\uFE0F\n砂浆\t🧱\n砍\t🪓\n砖\t🧱\n砰\t🍾\n砰木塞的瓶子\t🍾\n破壳\t🐣\n破解\t🔓\uFE0F\n砸\t🔨\n硬币\t🪙\n硬拉\t🏋\uFE0F\n硬笔\t✒\uFE0F🖋\uFE0F\n\
硬纸夹\t📁\n硬面包圈\t🥯\n确定\t👌\n碎碎唸的脸\t🤬\n碗\t🍜\n碗中汤匙\t🥣\n碗勺\t🥣\n碗和汤匙\t🥣\n碰倒\t🫗\n碰杯\t🥂🍻\n磁带\t📼\n磁性\t🧭🧲\n磁盘\t💾\n磁铁\t🧲\n礁\t🪸\n示威\t🪧\n礼品\t🎁\n\
礼帽\t🎩\n礼拜\t🛐\n礼服\t🤵\u200D♂\uFE0F🤵\u200D♀\uFE0F\n礼物\t🎁🧧\n祈求\t🥺🙏\n祈求宽恕\t🙇\n祈求的脸\t🥺\n祈祷\t🤲🙏📿🛐\n祈福\t🙏\n祖母\t👵\n祖父\t👴\n祝\t㊗\uFE0F\n祝好运\t🤞\n祝福\t🙏㊗\uFE0F\n祝贺\t㊗\uFE0F\n\
神灵\t🧞\n神社\t⛩\uFE0F\n神秘\t🧝🧞\n神话\t🧞🪽🐲\n神话故事\t😈💀👹👺👻🧌\n神道教\t⛩\uFE0F\n票\t🎫🎟\uFE0F\n票根\t🎫\n票箱\t🗳\uFE0F\n祭月\t🎑\n祷告\t🤲\n禁\t🈲\n禁丢垃圾\t🚯\n禁入\t🚫\n禁止\t🚫🖐\uFE0F🙅🙅\u200D♂\uFE0F🙅\u200D♀\uFE0F🚳🚭\uFE0F🚯\n\
禁止乱扔垃圾\t🚯\n禁止使用手机\t📵\n禁止入内\t⛔\uFE0F\n禁止吸烟\t🚭\uFE0F\n禁止响铃\t🔕\n禁止手势\t🙅\n禁止手势女\t🙅\u200D♀\uFE0F\n禁止手势男\t🙅\u200D♂\uFE0F\n禁止用水\t🚱\n禁止自行车\t🚳\n禁止行人通行\t🚷\n\
禁止通行\t⛔\uFE0F\n禁烟\t🚭\uFE0F\n禁行\t⛔\uFE0F🚫\n禁行自行车\t🚳\n禅\t🧘\n福克兰群岛\t🇫🇰\n离境\t🛫\n私密\t🔒\uFE0F\n秃头\t👴\n秃顶\t👨\u200D🦲👩\u200D🦲🧑\u200D🦲\n秃鼻乌鸦\t🐦\u200D⬛\n秋\t🍂🥮\n秋叶\t🍁\n\
秋天\t🥮\n种植\t🧺\n科学\t🦠🧪🔬🔭\n科学家\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬🥼\n科科斯（基林）群岛\t🇨🇨\n秒表\t⏱\uFE0F\n秘\t㊙\uFE0F\n秘密\t🤭🤐😶🙊🥷㊙\uFE0F\n移动\t📱\n移动房车\t🚐\n移动电话\t📱📲\n\
移动通信\t📱\n稀饭\t🥣\n程序员\t🧑\u200D💻👨\u200D💻👩\u200D💻\n稻\t🌾\n稻子\t🌾\n穆斯林\t🕌🕋☪\uFE0F\n穴居巨怪\t🧌\n空\t🫗🫙🈳\n空中\t🚠🚡\n空中轨道列车\t🚟\n空位\t🈳\n空巢\t🪹\n空心\t❔\uFE0F❕\uFE0F\n\
空心叹号\t❕\uFE0F\n空心问号\t❔\uFE0F\n空手道\t🥋\n空瓶\t🫙\n空轨\t🚟\n空闲\t🈳\n穿燕尾服的人\t🤵\n穿燕尾服的男人\t🤵\n穿礼服的女人\t🤵\u200D♀\uFE0F\n穿礼服的男人\t🤵\u200D♂\uFE0F\n窗口\t🪟\n窗户\t🪟\n窗框\t🪟\n\
窝夫饼\t🧇\n窥视\t👀\n窥镜\t🪞\n立刻回来\t🔜\n立起\t🤚\n立起的手背\t🤚\n竖中指\t🖕\n竖笛\t🪈\n站着\t🧍🧍\u200D♂\uFE0F🧍\u200D♀\uFE0F\n站着的人\t🧍\n站立\t🧍🧍\u200D♂\uFE0F🧍\u200D♀\uFE0F\n站立的女人\t🧍\u200D♀\uFE0F\n\
站立的男人\t🧍\u200D♂\uFE0F\n站立者\t🧍\n竞技场\t🏟\uFE0F\n竞赛\t🏁\n竞走\t🚶\n章鱼\t🐙\n童话\t👸🧚🧜🐲🔮\n竹\t🎍\n笑\t😄😆🤣😂🙂😉☺\uFE0F🤗\n笑中带泪\t🥲\n笑出眼泪\t😹\n笑出眼泪的猫\t😹\n\
笑出眼泪的猫脸\t😹\n笑哭\t😂\n笑哭了\t😂\n笑得流泪\t🤣\n笑得满地打滚\t🤣\n笑脸\t😀😃😁🥰🥲😮\u200D💨😵\u200D💫\n笑脸相迎\t😊\n笑颜\t😁\n笑颜亲吻\t😙\n笑颜逐开\t😸\n笔\t🖊\uFE0F✍\uFE0F✏\uFE0F✒\uFE0F🖋\uFE0F🔏\n\
笔刷\t🖌\uFE0F\n笔尖\t✒\uFE0F🔏\n笔记\t📓\n笔记本\t📓📔📒🗒\uFE0F\n笔记本电脑\t💻\uFE0F\n符号\t♀\uFE0F♂\uFE0F✖\uFE0F➕\uFE0F➖\uFE0F➗\uFE0F✔\uFE0F❌\uFE0F\n符咒\t🧿\n第一\t🥇\n第一名奖牌\t🥇\n第三\t🥉\n第三名奖牌\t🥉\n第二\t🥈\n\
第二名奖牌\t🥈\n等一下\t👋\n等于\t🟰\n等号\t🟰\n等待\t⏳\uFE0F\n等等\t👋🫷🫸\n筐\t🧺\n筑巢\t🪹🪺\n答案\t🟰\n筷子\t🥢🍜🥡\n签餅\t🥠\n算命\t🥠\n算盘\t🧮\n管乐器\t🪈\n箭\t💘🏹\n箭头\t📲⬆\uFE0F↗\uFE0F➡\uFE0F↘\uFE0F⬇\uFE0F↙\uFE0F⬅\uFE0F\n\
箭尾\t🔰\n箱\t🗃\uFE0F\n箱子\t📦\uFE0F🧰\n箸\t🥢\n篮\t📘\n篮子\t🧺\n篮球\t🏀⛹\uFE0F⛹\uFE0F\u200D♀\uFE0F\n篮球运动员\t⛹\uFE0F\n篮筐\t🏀\n簿记\t🧾\n米\t🌾🍘🍙🍚Ⓜ\uFE0F\n米果\t🍘\n米里亚姆\t🪬\n米饭\t🍚\n米饼\t🍘\n\
粉红\t🩷\n粉红色\t🏳\uFE0F\u200D⚧\uFE0F\n粉红色的心\t🩷\n粑粑\t💩\n粗等号\t🟰\n粗美元符号\t💲\n粥\t🥣\n粮食\t🌾\n粽子\t🫔\n精灵\t🧚🧝🧞\n精装笔记本\t📔\n糕点\t🎂🍰🥧\n糖\t🍬🍭\n糖果\t🍫🍬🍭🪅\n\
糖果纸\t🍬\n糖葫芦\t🍡\n糗\t🙈\n系有缎带的心\t💝\n素食者\t🫛\n索引\t🗂\uFE0F📇🗃\uFE0F\n索引分隔文件夹\t🗂\uFE0F\n索道\t🚡🚠\n紧固\t🗜\uFE0F\n紧张\t😅😟😰💗🫦💆\n紧急\t🚨🦺\n紫\t💜🟣🟪\n紫丁香\t🪻\n\
紫心\t💜\n紫罗兰\t🪻\n紫色\t🪻🟣🟪\n紫色圆\t🟣\n紫色圆圈\t🟣\n紫色方块\t🟪\n累\t😫😴😩🥱🙀\n累了\t😴\n累死了\t😩\n纠察队标语牌\t🪧\n纠结\t😖\n纠缠\t🦡\n红\t🍎⭕\uFE0F🔴🟥\n红中\t🀄\uFE0F\n\
红信封\t🧧\n红包\t🧧\n红发\t👨\u200D🦰👩\u200D🦰🧑\u200D🦰\n红圈\t🔴\n红心\t❤\uFE0F😍💘💖💗🫀💑👩\u200D❤\uFE0F\u200D👨\n红桃\t♥\uFE0F\n红桃花色\t♥\uFE0F\n红毛猩猩\t🦧\n红灯笼\t🏮\n红玫瑰\t🌹\n红盒子\t🧰\n红绿灯\t🚥🚦\n\
红肉\t🥩\n红色\t🔴🟥🔺🔻\n红色倒三角\t🔻\n红色圆\t🔴\n红色感叹号\t❗\uFE0F\n红色方块\t🟥\n红色旗帜\t🚩\n红色正三角\t🔺\n红色空心圆圈\t⭕\uFE0F\n红色问号\t❓\uFE0F\n红苹果\t🍎\n红薯\t🍠\n红辣椒\t🌶\uFE0F\n\
红鹳\t🦩\n红龙虾\t🦞\n约会\t💏👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨👩\u200D❤\uFE0F\u200D💋\u200D👩💑👩\u200D❤\uFE0F\u200D👨👨\u200D❤\uFE0F\u200D👨👩\u200D❤\uFE0F\u200D👩\n纪念\t🪦\n纯洁\t🪷\n纱丽\t🥻\n纳扎尔\t🧿\n纳扎尔护身符\t🧿\n\
纵向的红绿灯\t🚦\n纸\t📜📰🗞\uFE0F\n纸卷\t📜🧻\n纸夹\t📎🖇\uFE0F\n纸巾\t🧻\n纸币\t💴💵💶💷💸\n纸张\t📃📋\uFE0F\n纸杯蛋糕\t🧁\n纽约\t🗽\n线\t🧵🪡\n线圈\t🗒\uFE0F🗓\uFE0F\n线圈日历\t🗓\uFE0F\n线圈本\t🗒\uFE0F\n\
线球\t🧶\n线索\t🧩🗝\uFE0F\n线轴\t🧵\n练武服\t🥋\n组装工\t👨\u200D🏭\n细胞\t🔬\n细菌\t🦠🧫\n终极\t🥏\n终止\t⏹\uFE0F\n终点\t🔚🏁\n终点旗\t🏁\n经理\t🧑\u200D💼👨\u200D💼👩\u200D💼\n经纬\t🌐\n经线\t🌐\n经血\t🩸\n\
绑丝带的心\t💝\n结\t🪢\n结婚\t👰💒💍\n结束\t🔚\n结束箭头\t🔚\n绘画\t🎨✏\uFE0F\n给我打电话\t🤙\n给我打电话的手势\t🤙\n络腮胡\t🧔\n绝不\t😲\n绝对\t💯\n绝对正确\t👊\n统计\t🈷\uFE0F\n绣花针\t🪡\n\
绳子\t🧵🪢\n绳扣\t🪢\n绳结\t🪢\n维他命\t💊\n维他命 c\t🍊\n绵羊\t🐑\n绷带\t🩹\n绷着脸\t😑\n绿\t💚📗🟢🟩\n绿叶蔬菜\t🥬\n绿心\t💚\n绿皮书\t📗\n绿色\t📗🟩\n绿色书本\t📗\n绿色圆\t🟢\n绿色打勾\t✅\uFE0F\n\
绿色方块\t🟩\n绿色沙拉\t🥗\n绿色蔬菜\t🥗\n缄默\t😯\n缆车\t🚠🚡\n缎带\t🎀\n缓行\t🚶\u200D♀\uFE0F\n缓解\t💆\n编织\t🧶\n缝合\t🪡\n缝合针\t🪡\n缝纫\t🧵🪡\n缝线\t🪡\n缝衣针\t🪡\n缠结\t🪢\n缠绕\t🥨\n\
缸\t🪣⚱\uFE0F\n罐\t🫙🏺\n罐头\t🥫\n罐头食品\t🥫\n网上冲浪\t🏄\uFE0F\n网址\t🔗\n网球\t🎾\n网球拍\t🎾\n网络\t🛜\n罗曼史\t💐\n罗盘\t🧭\n罗纳尔多\t⚽\uFE0F\n罚球\t⛹\uFE0F\n罪犯\t🦹🦹\u200D♂\uFE0F🦹\u200D♀\uFE0F\n置顶\t🔝\n\
羊\t🐏🐑\n羊排\t🥩\n羊毛\t🐑🦙\n羊皮纸\t📜\n羊角面包\t🥐\n羊驼\t🦙\n美丽\t🦋\n美人鱼\t🧜\u200D♀\uFE0F🧜\n美元\t💵💰\uFE0F🪙💲\n美元符号\t💲\n美刀\t💵💲\n美发\t💇\n美味\t😋\n美容\t💆💇\n美容沙龙\t💆💇\n\
美容院\t💇\n美属维尔京群岛\t🇻🇮\n美属萨摩亚\t🇦🇸\n美式橄榄球\t🏈\n美洲\t🌎\uFE0F\n美洲鸵\t🦙\n美甲\t💅\n美钞\t💵\n羞涩\t😊😚😳🪭\n羞涩亲亲\t😚\n羞涩微笑\t😊\n羽扇豆\t🪻\n羽毛\t🪶\n\
羽毛球\t🏸\n羽球\t🏸\n羽衣甘蓝\t🥬\n翅膀\t🪽🧚💸\n翱翔\t🪽🪁\n翻白眼\t🙄\n翻筋斗\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n老人\t🧓👴👵\n老太\t👵\n老头\t👴\n老奶奶\t👵\n老师\t🧑\u200D🏫👨\u200D🏫👩\u200D🏫\n\
老年人\t🧓\n老式钥匙\t🗝\uFE0F\n老爷爷\t👴\n老男人\t🧓\n老虎\t🐅🐯\n老虎头\t🐯\n老虎机\t🎰\n老鸦\t🐦\u200D⬛\n老鹰\t🦅\n老鼠\t🐁\n老鼠头\t🐭\n老鼠夹\t🪤\n老龄\t🧓\n考拉\t🐨\n考试\t💯\n耗子\t🐀🐁\n\
耳\t👂\uFE0F\n耳塞\t🎧\uFE0F\n耳朵\t👂\uFE0F🧏🧏\u200D♂\uFE0F🧏\u200D♀\uFE0F\n耳机\t🎧\uFE0F\n耳聋\t🦻🧏\n耶\t😎\n耸肩\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n聋\t🦻🧏🧏\u200D♂\uFE0F🧏\u200D♀\uFE0F\n职业高尔夫协会\t🏌\uFE0F\n联锁\t🧩\n聚会\t🥳👯👯\u200D♂\uFE0F👯\u200D♀\uFE0F🪅🪩\n\
聚会笑脸\t🥳\n聪明\t🤓🧠\n肉\t🍖🥩🥓\n肉丸\t🧆🍝\n肉块\t🥩\n肉夹馍\t🥙\n肉排\t🥩🥧\n肌肉\t💪\n肢体\t🦵\n肥皂\t🧼🫧\n肥皂泡\t🧼🫧\n肥皂盒\t🧼\n肥皂盘\t🧼\n肺\t🫁\n肺部\t🫁\n肾\t🫘\n\
背包\t🥾\n背心\t🦺\n背肯\t🥓\n胖罗\t⚽\uFE0F\n胖达\t🐼\n胜利\t😤✌\uFE0F🏆\uFE0F\n胜利手势\t✌\uFE0F\n胡子\t🥸🧔🧔\u200D♂\uFE0F🧔\u200D♀\uFE0F🪒\n胡萝卜\t🥕\n胡须\t🧔\n胶卷\t🎞\uFE0F\n胶布\t🩹\n胶片\t🎞\uFE0F\n胸牌\t📛\n\
脏衣篮\t🧺\n脑\t🧠\n脚\t🦶🦵\n脚印\t👣\n脚踏车\t🚴🚲\uFE0F\n脚踏车锁\t🔐\n脸\t😀😃😄😁😆😅🤣😂\n脸发烧\t🥵\n脸红\t😳😊🥵\n脸绿了\t🤢\n脸色发青\t🥶\n腋下\t🥎\n腌菜\t🥒\n腐烂\t🪰\n腕龙\t🦕\n\
腮帮子\t🧔\n腹部\t🫃🫄\n腼腆\t🪭\n腿\t🦵🦿\n臃肿\t🫃🫄\n自信时髦\t💁\n自动人力车\t🛺\n自拍\t🤳📷\uFE0F\n自然\t🏞\uFE0F\n自由\t🗽🆓\n自由女神像\t🗽\n自由泳\t🏊\uFE0F\n自行车\t🚲\uFE0F🚴🚴\u200D♂\uFE0F🚴\u200D♀\uFE0F🚵🚵\u200D♂\uFE0F🚵\u200D♀\uFE0F🚳\n\
自行车赛\t🚴\n自行车骑士\t🚴🚲\uFE0F\n自豪\t🥲🥹\n自负\t😤\n臭\t💩🦨\n臭鼬\t🦨\n致敬\t🫡\n舌\t👅\n舌头\t👅😛\n舔\t👅\n舞会\t🎊🪩\n舞动的心\t💞\n舞厅\t🪩\n舞者\t💃🕺👯\n舞蹈\t🪩🪭🩰🪇\n\
舞鞋\t🩰\n航天\t👨\u200D🚀👩\u200D🚀\n航班\t🛫🛬\n航班起飞\t🛫\n航班降落\t🛬\n舵\t☸\uFE0F\n船\t🚢🚣🚣\u200D♂\uFE0F🚣\u200D♀\uFE0F⚓\uFE0F⛵\uFE0F🛶🚤\n色子\t🎲\n色彩缤纷\t🦚\n色拉\t🥬\n艳丽\t🦩\n艺人\t🧑\u200D🎤👨\u200D🎤👩\u200D🎤\n\
艺术\t👨\u200D🎨👩\u200D🎨🎭\uFE0F🖼\uFE0F🎨\n艺术家\t🧑\u200D🎨\n节奏\t🪘\n节日\t🎅🤶🧑\u200D🎄🥮🎈🎎🪅🏮\n节日快乐\t🥳\n节目\t📺\uFE0F\n节约用水\t🚱\n芒果\t🥭\n芙蓉\t🌺\n芝士\t🧀\n芭蕾舞鞋\t🩰🥿\n\
花\t🌸💮🪷🏵\uFE0F🌹🥀🌺🌻\n花园\t🏡\n花园派对\t👒\n花圈\t🏵\uFE0F\n花斗\t🎴\n花札\t🎴\n花朵\t🪷🪻\n花束\t💐\n花栗鼠\t🐿\uFE0F\n花洒\t🚿\n花牌\t🎴\n花生\t🥜\n花痴\t😍😻\n花痴的猫\t😻\n花痴的猫脸\t😻\n\
花盆\t🪴\n花絮\t🆖\n花钱\t💸\n芽\t🌱\n苍蝇\t🪰\n苏打\t🥤\n苏打饮料\t🥤\n苗\t🌱\n苜蓿\t☘\uFE0F\n苞米\t🌽\n苦中作乐\t🥲\n苦相\t🙎\n苦笑\t😅\n英属印度洋领地\t🇮🇴\n英属维尔京群岛\t🇻🇬\n英式橄榄球\t🏉\n\
英式足球\t⚽\uFE0F\n英镑\t💷\n英雄\t🦸🦸\u200D♂\uFE0F🦸\u200D♀\uFE0F\n苹果\t🍎🍏\n苹果派\t🥧\n茄子\t🍆\n茅屋\t🛖\n茫然\t😑😳\n茶\t☕\uFE0F🫖🍵🧋🧉\n茶壶\t🫖\n茶杯\t🍵\n茶饮\t🧋\n草屡\t🩴\n草花\t♣\uFE0F\n草药\t🌿🫚\n\
草莓\t🍓\n荒宅\t🏚\uFE0F\n荒岛\t🏝\uFE0F\n荒废\t🏚\uFE0F\n荒漠\t🏜\uFE0F\n荚\t🫛\n药\t💉💊\n药丸\t💊\n药物\t💊\n药草\t🌿\n荷属圣马丁\t🇸🇽\n莎丽\t🥻\n莎士比亚\t🎭\uFE0F\n莲花\t🪷\n莲花坐的人\t🧘\n莴苣\t🥬\n\
获胜\t🏆\uFE0F🏅\n菜刀\t🔪\n菠萝\t🍍\n菠萝椰子兰姆酒\t🥥\n菱形\t🔶🔷🔸🔹💠\n菲菲笛\t🪈\n营\t🈺\n营业\t🈺\n营业中\t🈺\n萨克斯管\t🎷\n萨克斯风\t🎷\n萨尔萨舞\t💃\n落叶\t🍂🌳🍁\n落叶树\t🌳\n\
落叶植物\t🌳\n葡萄\t🍇\n葡萄酒\t🍷\n葬礼\t⚰\uFE0F⚱\uFE0F\n葵扇\t♠\uFE0F\n蒙住眼睛\t🙈\n蒙古包\t🛖\n蒙特塞拉特\t🇲🇸\n蒙眼\t🙈\n蒜\t🧄\n蒜头\t🧄\n蒲公英\t🌼\n蒸房\t🧖\n蒸房里的人\t🧖\n蒸房里的女人\t🧖\u200D♀\uFE0F\n\
蒸房里的男人\t🧖\u200D♂\uFE0F\n蒸气漫溢\t🧖\n蒸汽\t♨\uFE0F🚂\n蒸汽浴\t🧖\n蒸汽火车\t🚂\n蒸汽车头\t🚂\n蒸馏\t⚗\uFE0F\n蒸馏器\t⚗\uFE0F\n蓄电池\t🔋\n蓝\t💙🔵🟦\n蓝光\t💿\uFE0F📀\n蓝圈\t🔵\n蓝帽花\t🪻\n蓝心\t💙\n\
蓝皮书\t📘\n蓝绿\t🩵\n蓝绿色\t🩵\n蓝色\t🥶👖📘🧿🟦🔷🔹\n蓝色书本\t📘\n蓝色圆\t🔵\n蓝色大菱形\t🔷\n蓝色小菱形\t🔹\n蓝色方块\t🟦🔹\n蓝莓\t🫐\n蔬菜\t🍅🍆🥔🥕🫑🥒🥜🫛\n薄煎饼\t🥞\n\
薄脆饼\t🫓\n薄饼\t🥞\n薯条\t🍟\n薰衣草\t🪻\n蘑菇\t🍄\n虎\t🐅\n虚线脸\t🫥\n虫子\t🪲🪳🪰\n虾\t🦐🍤\n蚂蚁\t🐜\n蚊子\t🦟\n蚯蚓\t🪱\n蚱蜢\t🦗\n蛀牙\t🍬\n蛆\t🪰\n蛇\t🐍⛎\uFE0F\n蛇夫\t⛎\uFE0F\n蛇夫座\t⛎\uFE0F🐍\n\
蛇杖\t⚕\uFE0F\n蛋\t🥚🪺🍳\n蛋奶冻\t🍮\n蛋奶沙司\t🍮\n蛋糕\t🎂🍰\n蛐蛐\t🦗\n蛛网\t🕸\uFE0F\n蛾眉月\t🌒🌙🌛\n蜂蜜\t🍯🐝\n蜗牛\t🐌\n蜘蛛\t🕷\uFE0F🕸\uFE0F\n蜘蛛网\t🕸\uFE0F\n蜜獾\t🦡\n蜜瓜\t🍈\n蜜罐\t🍯\n\
蜜蜂\t🐝\n蜡烛\t🕯\uFE0F\n蜡笔\t🖍\uFE0F\n蜥蜴\t🦎\n蜥蜴类\t🦕\n蝉\t😌\n蝎子\t🦂♏\uFE0F\n蝙蝠\t🦇\n蝙蝠侠\t🦸\n蝴蝶\t🦋\n蝴蝶结\t🎀\n螃蟹\t🦀♋\uFE0F\n融化\t🫠🫕\n螺\t🐚\n螺丝\t🪛🔩\n螺丝刀\t🪛\n螺丝扳手\t🔧\n\
螺帽\t🔩\n螺旋\t🐚\n螺栓\t🔩\n螺母\t🔩\n螺母与螺栓\t🔩\n螺钉\t🔩\n蟋蟀\t🦗\n蟑螂\t🪳\n蟹\t🦀\n蠕虫\t🪱\n血型\t🅰\uFE0F🆎🅱\uFE0F🅾\uFE0F\n血拼\t👛👜\n血液\t🅰\uFE0F🆎🅱\uFE0F🅾\uFE0F\n血滴\t🩸\n行人\t🚶🚸🚷\n\
行尸走肉\t🧟\n行星\t🪐\n行李\t🧳🛄🛅\n行李员\t🛎\uFE0F\n行李打包\t🛃\n行李牌\t🏷\uFE0F\n行李箱\t🧳\n行走的人\t🚶\n衣服\t🥼👗👘🥻👚\n表\t⌚\uFE0F\n表情\t🙍\u200D♂\uFE0F🙎🙎\u200D♂\uFE0F\n表情空洞\t😐\uFE0F\n\
表意文字\t🈷\uFE0F🈶🈯\uFE0F🉐🈹🈚\uFE0F🈲🉑\n表演\t🤹🎭\uFE0F\n表演艺术\t🎭\uFE0F\n衬衫领带\t👔\n衰落\t🌖\n袋\t🛍\uFE0F\n袋棍球\t🥍\n袋鼠\t🦘\n袜\t🧦\n袜子\t🧦\n裁剪\t🪡\n装扮服装\t🧛\n装有食物的浅底锅\t🥘\n\
装货\t📦\uFE0F\n装配\t🧑\u200D🏭👨\u200D🏭👩\u200D🏭\n装饰\t💟🎄\n裙子\t👗\n裤子\t👖🩳\n西\t⬅\uFE0F\n西兰花\t🥦\n西北\t↖\uFE0F\n西南\t↙\uFE0F\n西班牙海鲜饭\t🥘\n西瓜\t🍉\n西红柿\t🍅\n西装革履\t🕴\uFE0F\n西装革履的人\t🕴\uFE0F\n\
西餐\t🍽\uFE0F🍴\n要害\t🎯\n要收费\t🈶\n见钱眼开\t🤑\n观星\t🔭\n视频\t📽\uFE0F📺\uFE0F📹\uFE0F\n角\t🤘📐\n角子机\t🎰\n角度\t📐\n解剖\t🫀\n解散\t🫳\n解锁\t🔓\uFE0F🔑\n触手\t🪼\n警告\t⚠\uFE0F☣\uFE0F\n警官\t👮👮\u200D♂\uFE0F👮\u200D♀\uFE0F\n\
警察\t👮👮\u200D♂\uFE0F👮\u200D♀\uFE0F🚓🚔\uFE0F\n警戒哨\t🪧\n警报\t🚨\n警方\t👮👮\u200D♀\uFE0F\n警灯\t🚨\n警示\t🚨\n警车\t🚓🚔\uFE0F\n警车灯\t🚨\n计时\t⌛\uFE0F⏱\uFE0F⏲\uFE0F\n计时器\t⌛\uFE0F⏳\uFE0F⏱\uFE0F⏲\uFE0F\n计程车\t🚕\n计算\t🧮\n\
计算器\t🧮\n计算机\t🖥\uFE0F🛜\n订婚\t💍💎\n讨人喜欢\t🩷\n讨价还价\t🉐\n训练\t🏋\uFE0F🏋\uFE0F\u200D♀\uFE0F\n记事本\t📓📒🗒\uFE0F🗓\uFE0F\n记录\t📓\n记账\t📒🧾\n讲话\t🗣\uFE0F\n许可\t🉑\n讽刺\t😼\n证件\t🪪\n证据\t🧾\n\
证明\t🧾\n证章\t📛\n诅咒\t🤬\n识别\t🆔\n诊断\t🩺\n试管\t🧪\n话语\t🗨\uFE0F\n话语气泡\t💬\n诡异地笑\t😏\n该走了\t👋\n诱饵\t🪤\n说话\t🗣\uFE0F🦜\n说话头\t🗣\uFE0F\n说谎\t🤥\n请勿入内\t⛔\uFE0F\n请勿驶入\t⛔\uFE0F\n\
请客\t🧁\n请您离开\t💁\n请求\t🥺\n读书\t📖🔖\n读报\t📰\n调味\t🧄🧅\n调味品\t🧂🫙\n调味料\t🧂\n调情\t🫦🪭\n调皮\t😛\n调羹\t🥄\n调色板\t🎨\n调色盘\t🎨\n调节\t🎚\uFE0F🎛\uFE0F\n调节滑块\t🎚\uFE0F\n\
谢谢\t🙏\n谷物\t🌾🥣\n谷类\t🍞\n豆\t🫘🫛\n豆子\t🫘\n豆类\t🫘🫛\n豆茎\t🫛\n豆荚\t🫛\n豌豆\t🫛\n豌豆荚\t🫛\n象\t🐘\n象声号\t〰\uFE0F\n豪华游艇\t🚤\n豹\t🐆\n豹子\t🐆\n贝果\t🥯\n贝类水产\t🦐\n\
贝类浓汤\t🦞\n负极\t🔋\n财宝\t🏴\u200D☠\uFE0F\n财富\t🔮🪙\n责备\t👎\uFE0F\n账单\t🧾\n账本\t📒\n账簿\t📒\n货币\t💴💵💶💷💹💲\n货币兑换\t💱\n货币升值图表\t💹\n货车\t🚚🚛\n购物\t🛍\uFE0F🛒\n购物袋\t🛍\uFE0F\n\
购物车\t🛒\n贮藏\t🫙\n贵宾犬\t🐩\n贵族\t🫅\n贷记卡\t💳\uFE0F\n费用\t🈶\n资料\t📊ℹ\uFE0F\n赌博\t🎰\n赌场\t🎰\n赌钱\t💰\uFE0F\n赏月\t🎑\n赛跑\t🏃\n赛车\t🏎\uFE0F🏍\uFE0F\n赛马\t🏇🐎\n赛马骑师\t🏇\n赞\t👍\uFE0F\n\
赞成\t👍\uFE0F👏\n赢\t😤\n赢钱\t💰\uFE0F\n赤脚\t👣\n赤道几内亚\t🇬🇶\n走\t🚶\u200D♀\uFE0F\n走势\t💹\n走路\t🚶🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F\n起司\t🧀🍕\n起飞\t🛫\n超人\t🦸\n超冷\t🧥\n超扯\t🤣\n超级大坏蛋\t🦹\n\
超级恶棍\t🦹\n超级英雄\t🦸\n超能力\t🦸🦸\u200D♂\uFE0F🦸\u200D♀\uFE0F🦹🦹\u200D♂\uFE0F🦹\u200D♀\uFE0F\n超自然\t🧛\n越桔\t🫐\n趋势向上且带有日元符号的图表\t💹\n趋势向上的图表\t📈\n趋势向下的图表\t📉\n趋势线\t📈📉\n\
足尖鞋\t🩰\n足球\t⚽\uFE0F\n足踝\t🦶\n足迹\t👣🐾\n趾高气昂\t😤\n跃动\t💞\n跆拳道\t🥋\n跑\t🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F👟\n跑步\t🏃🏃\u200D♀\uFE0F🎽\n跑步者\t🏃\n跑路\t🏃\n跑车\t🏎\uFE0F\n跑鞋\t👟\n跛行\t🦵\n\
跨性别\t🌈⚧\uFE0F🏳\uFE0F\u200D🌈🏳\uFE0F\u200D⚧\uFE0F\n跨性别旗\t🏳\uFE0F\u200D⚧\uFE0F\n跨性别符号\t⚧\uFE0F\n跪下\t🧎\n跪下的女人\t🧎\u200D♀\uFE0F\n跪下的男人\t🧎\u200D♂\uFE0F\n跪坐\t🧎🧎\u200D♂\uFE0F🧎\u200D♀\uFE0F\n路人\t🚶\u200D♀\uFE0F\n路障\t🚧\n\
路面电车\t🚊\n跳\t🦘\n跳伞\t🪂\n跳舞\t💃🕺👯👯\u200D♂\uFE0F👯\u200D♀\uFE0F🪭🩰\n跳舞的女人\t💃\n跳舞的男人\t🕺\n跳跃\t🦘\n踏\t🦶\n踏板车\t🛵\n踝\t🦶\n踢\t🦵🦶\n踩\t🦶\n踩滑板\t🛹\n踱\t🦶\n蹦迪\t🪩\n\
身份\t🆔\n身份证\t🪪\n身体\t💀🫀🫁👀👁\uFE0F👅\n躺在床上的人\t🛌\n车\t🛻\n车票\t🎫\n车站\t🚉\n车轮\t🛞\n车辆\t🚑\uFE0F🚙🛞\n轨迹球\t🖲\uFE0F\n轨道\t🚋\n轨道车\t🚃\n转动\t🛞\n轮式\t🛼\n轮椅\t🧑\u200D🦼👨\u200D🦼👩\u200D🦼🧑\u200D🦽👨\u200D🦽👩\u200D🦽🦽🦼\n\
轮椅标识\t♿\uFE0F\n轮椅符号\t♿\uFE0F\n轮盘\t☸\uFE0F\n轮胎\t🛞\n轮船\t⛴\uFE0F\n软件\t🧑\u200D💻👨\u200D💻👩\u200D💻\n软体动物\t🦑\n软盘\t💾\n软饮料\t🥤\n轻\t🪶\n轻声\t🔈\uFE0F\n轻轨\t🚈\n载货\t🛻\n轿车\t🚗🚘\uFE0F🚙\n\
辅助\t🐕\u200D🦺🩼\n辐射\t☢\uFE0F\n输入\t⌨\uFE0F\n输入大写拉丁字母\t🔠\n输入字母\t🔤\n输入小写字母\t🔡\n输入小写拉丁字母\t🔡\n输入拉丁字母\t🔤\n输入数字\t🔢\n输入法\t🔠🔡\n输入符号\t🔣\n输血\t🩸\n\
辣\t🌶\uFE0F\n辣味香肠\t🍕\n辣椒\t🌶\uFE0F🫑\n达摩\t☸\uFE0F\n过关\t🈴\n过山车\t🎢\n过来\t🫴\n迎面而来\t🚘\uFE0F\n迎面驶来\t🚍\uFE0F\n迎面驶来的公交车\t🚍\uFE0F\n迎面驶来的出租车\t🚖\n迎面驶来的汽车\t🚘\uFE0F\n\
迎面驶来的警车\t🚔\uFE0F\n运动\t🙆\u200D♂\uFE0F🏌\uFE0F🏄\uFE0F🏊\uFE0F⛹\uFE0F🏋\uFE0F🚴🚵\n运动会奖牌\t🏅\n运动员\t🏅\n运动型多用途车\t🚙\n运动服\t🎽\n运动背心\t🎽\n运动鞋\t👟\n运气\t🧧\n运球\t⛹\uFE0F\n运送\t📦\uFE0F\n\
返回\t🔙\n返回箭头\t🔙\n这里\t🈁\n进化\t🧬\n远足\t🚶\n远足野营\t🥾\n连体泳衣\t🩱\n连接\t🖇\uFE0F🛜\n连接的回形针\t🖇\uFE0F\n连衣裙\t👗🥻\n连起来的两个回形针\t🖇\uFE0F\n连身泳衣\t🩱\n连鬓胡子\t🧔\n\
迟缓\t🦥\n迪亚\t🪔\n迪斯科\t🪩\n迷住\t🫣\n迷你光盘\t💽\n迷你光碟\t💽\n迷你唱片\t💽\n迷恋\t🥰\n迷惘\t🫤\n迷糊\t😵\u200D💫\n迷茫\t😶\u200D🌫\uFE0F😳\n追星族\t🤩\n追踪球\t🖲\uFE0F\n送你一颗心\t💝\n送出\t🫴\n\
送货\t🚚\n送餐\t🥡\n送餐服务\t🥡\n逃生\t🦺\n逆时针\t🔄\n逆时针箭头\t🔄\n逆时针箭头按钮\t🔄\n选中\t🔘\n选举\t🗳\uFE0F\n选我\t🙋\n选票\t🗳\uFE0F☑\uFE0F\n透明\t🪟\n通信\t📱📲📞📟\uFE0F\n通厕所\t🪠\n\
通知\t📢📣\n通行证\t🛂\n通过\t🈴\n逛街\t🛍\uFE0F\n速度\t🚄\n速食\t🍔\n造型师\t💇\n逮捕\t👮👮\u200D♀\uFE0F\n道\t☯\uFE0F\n道教\t☯\uFE0F\n道歉\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n遗传学\t🧬\n邪恶\t🖤🦹\n邪眼\t🧿\n邪魔\t😈\n\
邮件\t💌✉\uFE0F📧📨📩📤\uFE0F📥\uFE0F📭\uFE0F\n邮便\t🏣\n邮号\t📯\n邮局\t🏤🏣\n邮政\t📯\n邮筒\t📮\n邮箱\t📫\uFE0F📮\n邮箱关闭红旗升起\t📫\uFE0F\n邮递\t📭\uFE0F\n郁金香\t🌷\n郁闷\t🫤😒\n郊区\t🏠\uFE0F🏡\n部件\t🧩\n\
部队\t🪖\n都好\t😝\n都市\t🏙\uFE0F🌆\n都市景观\t🏙\uFE0F\n鄙视\t😒\n酒\t🍶🍷🍸\uFE0F🍹🍺🍻🥃\n酒吧\t🍶🍷🍸\uFE0F🍹🍺🍻\n酒店\t🏨🛌🛎\uFE0F\n酒杯\t🍶🍷\n酒馆\t🏮\n酢浆草\t☘\uFE0F\n酪梨\t🥑\n酱\t🫙\n\
酷\t😎🆒\n酸\t🍋\n醉醺醺\t🥴\n采矿\t⛏\uFE0F\n采购\t🛒\n释怀的\t🥲\n释然\t😮\u200D💨\n重复一次按钮\t🔂\n重复按钮\t🔁\n重新载入\t🔃\n野牛\t🦬\n野猪\t🐗\n野生卷心菜\t🥦\n野餐\t🧺\n量\t📏\n量体温\t🤒\n\
金\t🪙\n金发\t👱👩👩\u200D🦰👩\u200D🦱👩\u200D🦳👩\u200D🦲👱\u200D♀\uFE0F👱\u200D♂\uFE0F\n金发女\t👱\u200D♀\uFE0F\n金发男\t👱\u200D♂\uFE0F\n金属\t🪙\n金属礼\t🤘\n金币\t🪙\n金牌\t🥇🏅\n金牛\t♉\uFE0F\n金牛座\t♉\uFE0F🐂\n金色头发的人\t👱\n\
金花鼠\t🐿\uFE0F\n金钱\t🫰💲\n金钱至上\t🤑\n金鱼草\t🪻\n针\t🧵🪡\n针头\t💉\n针筒\t💉\n针线\t🧵\n钓竿\t🎣\n钓鱼\t🚣\n钓鱼竿\t🎣\n钞票\t🫰💴💶💷\n钟\t⏰\uFE0F🕛\uFE0F🕜\uFE0F🕝\uFE0F🕞\uFE0F🕟\uFE0F🕗\uFE0F🔔\n\
钟声\t🔔\n钢琴\t🎹\n钢笔\t🖋\uFE0F✒\uFE0F🔏\n钢笔尖\t✒\uFE0F\n钥匙\t🔑🔐🗝\uFE0F\n钥匙和锁\t🔐\n钩子\t🪝\n钩状物\t🪝\n钩针编织\t🧶\n钱\t🤑🧧💰\uFE0F🪙💴💵💶💷\n钱包\t👛💰\uFE0F\n钱袋\t💰\uFE0F\n钳\t🦞\n\
钻戒\t💍\n钻石\t💎🔶🔷🔹\n钾\t🍌\n铁人三项\t🏊\uFE0F\n铁路\t🚂🚃🚆🚉🚞🛤\uFE0F\n铁轨\t🛤\uFE0F\n铁链\t⛓\uFE0F\n铁锤\t🔨⚒\uFE0F🛠\uFE0F\n铁镐\t⛏\uFE0F⚒\uFE0F\n铃\t🛎\uFE0F🔕\n铃声\t🔔\n铃铛\t🔔🎐\n铅笔\t✏\uFE0F📝\n\
铜板\t👛\n铜牌\t🥉\n铰接式卡车\t🚛\n铰接式货车\t🚛\n银\t🩶🪙\n银河\t🌌\n银牌\t🥈\n银色\t🩶\n银行\t🏦💰\uFE0F💴💵💶💷💳\uFE0F🏧\n银行卡\t💳\uFE0F\n链\t⛓\uFE0F\n链接\t🔗\n链条\t⛓\uFE0F🔗\n锁\t🔒\uFE0F🔓\uFE0F🔏🔐🔑\n\
锁上\t🔐\n锁住\t🔒\uFE0F\n锁头\t🔒\uFE0F\n锁定\t🔒\uFE0F\n锁链\t🔗⛓\uFE0F\n锄头\t⛏\uFE0F\n锅\t🍲🫕\n锋利\t🪒\n错综复杂\t🥨\n锚\t⚓\uFE0F🔱\n锡克\t🪯\n锡克教\t🪯\n锡克教徒\t🪯\n锤子\t🔨⚒\uFE0F🛠\uFE0F\n锤子与扳手\t🛠\uFE0F\n\
锤子与镐\t⚒\uFE0F\n锦标赛\t⛹\uFE0F\n键盘\t⌨\uFE0F\n锯\t🪚\n锯子\t🪚\n锻炼\t🙆\n镇尼\t🧞\n镐\t⚒\uFE0F\n镐子\t⚒\uFE0F\n镜子\t🪞\n镜球\t🪩\n长度\t📏\n长旗\t🎏\n长曲棍球\t🥍\n长条图\t📊\n长毛绒\t🧸\n长毛象\t🦣\n\
长牙\t🦣\n长笛\t🪈\n长笛手\t🪈\n长翅膀的钱\t💸\n长袜\t🧦\n长颈鹿\t🦒\n长鼓\t🪘\n长鼻子\t🤥\n长鼻子脸\t🤥\n门\t🚪\n门松\t🎍\n门票\t🎟\uFE0F🎫\n闪\t💍\n闪亮\t✨\uFE0F💖🌟\n闪亮的心\t💖\n闪亮的星星\t🌟\n\
闪人\t🏃\n闪光\t🌟✨\uFE0F❇\uFE0F\n闪光灯\t📸\n闪光灯打开\t📸\n闪电\t🌩\uFE0F⚡\uFE0F\n闪耀\t✨\uFE0F🪩❇\uFE0F\n闭嘴\t🤐\n闭眼\t😚\n闭眼亲亲的猫脸\t😽\n闭眼亲吻\t😚\n问号\t⁉\uFE0F❓\uFE0F❔\uFE0F\n问题\t❔\uFE0F\n闲逛\t🚶\n\
间谍\t🥸🕵\uFE0F🕵\uFE0F\u200D♂\uFE0F🕵\uFE0F\u200D♀\uFE0F\n闷\t💅\n闹钟\t⏰\uFE0F\n闺蜜\t👯\n闻\t👃🐽\n阅读\t📖📗📘📙📚\uFE0F🔖🛋\uFE0F\n防嗮霜\t🧴\n防御\t🛡\uFE0F\n防晒霜\t🧴\n阳\t☯\uFE0F\n阳伞\t⛱\uFE0F🏖\uFE0F\n阳光\t🫡\n阳光明媚\t☀\uFE0F🌞\n\
阳光普照\t☀\uFE0F\n阴\t⛅\uFE0F☁\uFE0F🌤\uFE0F🌥\uFE0F☯\uFE0F\n阴阳\t☯\uFE0F\n阵雨\t⛈\uFE0F\n阶梯\t🪜\n阻挡\t🫷🫸\n阻止\t🚫\n阿尔及利亚\t🇩🇿\n阿尔巴尼亚\t🇦🇱\n阿拉伯联合酋长国\t🇦🇪\n阿斯克勒庇俄斯\t⚕\uFE0F\n\
阿斯克勒庇俄斯蛇杖\t⚕\uFE0F\n阿米巴\t🦠\n陆龟\t🐢\n降温\t🪭\n降落\t🛬\n降落伞\t🪂\n除\t➗\uFE0F\n除号\t➗\uFE0F\n陨落之星\t🌠\n陵墓\t⚰\uFE0F\n陷入爱河\t🥰\n陷进\t🪤\n陷阱\t🕳\uFE0F🪤\n随便\t😝\n随便啦\t😒🙄💅💁\n\
随机\t🔀\n随机播放\t🔀\n随机播放音轨按钮\t🔀\n随行杯\t🥃\n随风飘舞\t🍃\n隐形\t🫥\n隐瞒身份\t🥸\n隐私\t🔏\n隐藏\t🫥🥷\n隐身\t🥷\n隔板\t🗂\uFE0F\n难以置信\t😳🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n难受\t😧😣\n\
难过\t😞😿\n雄性\t🐏♂\uFE0F\n雄狮\t♌\uFE0F\n雄鹅\t🪿\n雌孔雀\t🦚\n雌性\t🐑♀\uFE0F\n雕塑\t🗽\n雨\t⛈\uFE0F🌦\uFE0F🌧\uFE0F🌂☂\uFE0F\n雨伞\t☔\uFE0F🌂☂\uFE0F\n雨滴\t☔\uFE0F\n雪\t⛷\uFE0F🏂\uFE0F🏔\uFE0F🌨\uFE0F❄\uFE0F☃\uFE0F🎿\n雪与雪人\t☃\uFE0F\n\
雪人\t⛄\uFE0F☃\uFE0F\n雪封山头\t🏔\uFE0F\n雪山\t🏔\uFE0F\n雪橇\t🛷\n雪糕\t🍨\n雪花\t❄\uFE0F\n雪顶\t🏔\uFE0F\n零\t⭕\uFE0F\n零下\t🥶\n零件\t⚙\uFE0F\n雷\t⛈\uFE0F🌩\uFE0F\n雷暴\t⛈\uFE0F\n雷阵雨\t⛈\uFE0F\n雷龙\t🦕\n雾\t🌫\uFE0F🌁\n震动\t🫨📳\n\
震惊\t😲🫢🫨🤯🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n霜淇淋\t🍦\n露营\t🏕\uFE0F⛺\uFE0F🥾\n露齿\t😬\n露齿笑\t🤩\n露齿而笑\t😄😁😬\n霸王龙\t🦖\n霹雳八球\t🎱\n霾\t🌁🌫\uFE0F\n青\t🍏\n青椒\t🫑\n青筋\t💢\n青色\t🩵\n\
青苹果\t🍏\n青蛙\t🐸\n青蛙头\t🐸\n静思\t🙇\u200D♀\uFE0F\n静而无语\t😯\n静音\t🔇🔕\n靛蓝\t🪻\n非机动车\t🚳\n非洲\t🌍\uFE0F\n非洲头\t🪮\n非洲手鼓\t🪘\n非直饮水\t🚱\n非礼勿听\t🙉\n非礼勿视\t🙈\n非礼勿言\t🙊\n\
非饮用水\t🚱\n面具\t👹🎭\uFE0F\n面包\t🍞🥐🥖🫓🥯🥪\n面包圈\t🥯\n面包店\t🧁\n面无表情\t😐\uFE0F😑\n面条\t🍜\n面部\t💆\n面饼\t🫓\n靴子\t🥾👢\n靶心\t🎯\n鞋\t🩴👞👟🥾👠\n鞠躬\t🙇🙇\u200D♀\uFE0F\n\
鞠躬的人\t🙇\n鞭炮\t🧨\n音乐\t🎼🎵🎶🎙\uFE0F🎚\uFE0F🎛\uFE0F🎷🪗\n音乐键盘\t🎹\n音符\t🎵🎼🎶\n音量\t🔈\uFE0F🔊🎚\uFE0F\n页面\t📃\n页面向上\t📄\n顶\t🔝\n顶一下\t👍\uFE0F\n顶罩光环的笑脸\t😇\n项链\t📿\n\
顺时针\t🔃🔁🔂\n顺时针垂直箭头\t🔃\n顺时针箭头\t🔃\n顽童\t👿\n预定\t🈯\uFE0F\n预言\t🥠\n预订\t🈯\uFE0F\n领带\t👔\n颠倒\t🙃\n颠倒的脸\t🙃\n颠球\t🤹\u200D♂\uFE0F🤹\u200D♀\uFE0F\n颤抖\t🫨\n风\t🎐\n风信子\t🪻\n\
风吹\t🌬\uFE0F\n风吹叶落\t🍃\n风景\t🏞\uFE0F\n风琴\t🪗\n风筝\t🪁\n风铃\t🎐\n飓风\t🌀\n飘带\t🎗\uFE0F\n飞\t🪶💸\n飞吻\t😘\n飞奔而去\t💨\n飞机\t✈\uFE0F🧑\u200D✈\uFE0F👨\u200D✈\uFE0F👩\u200D✈\uFE0F🛩\uFE0F🛫🛬\n飞盘\t🥏\n\
飞碟\t🛸👽\uFE0F👾\n飞翔\t🕊\uFE0F🪽🪁\n飞行\t🪽✈\uFE0F\n飞行员\t🧑\u200D✈\uFE0F👨\u200D✈\uFE0F👩\u200D✈\uFE0F\n飞镖\t🎯🪃\n飞驰\t🚲\uFE0F\n食人魔\t👹\n食堂\t🍳\n食指\t👈\uFE0F👉\uFE0F👆\uFE0F👇\uFE0F☝\uFE0F\n食指与拇指交叉的手\t🫰\n\
食指向上指\t☝\uFE0F\n食物\t🦐🦑🥭🍎🫐🥝🫒🥑\n餐具\t🍽\uFE0F🍴🥄\n餐厅\t🍞🍝\n餐馆\t🍢🍧🍬🏮\n饭\t🍚🍛\n饭团\t🍙\n饮料\t☕\uFE0F🍵🍶🍷🍹🫗🧋🧉\n饮料盒\t🧃\n饮用水\t🚰\n饰带\t🎽\n饺子\t🥟\n\
饼干\t🍪\n饿\t🍗🍔🍕\n饿了\t🍴\n馅\t🥧\n香料\t🫚\n香槟\t🍾\n香烟\t🚬\n香瓜\t🍈\n香肠\t🌭\n香草\t🌿\n香蕉\t🍌\n马\t🐎🏇🐴\n马丁尼\t🍸\uFE0F\n马上\t🔜\n马可波罗游戏\t🤽🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F\n\
马头\t🐴\n马戏团\t🎪\n马戏团帐篷\t🎪\n马拉松\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F\n马桶\t🚽🪠\n马绍尔群岛\t🇲🇭\n马蹄铁\t🧲\n马达加斯加\t🇲🇬\n马铃薯\t🥔\n马黛茶\t🧉\n驱赶\t🫳\n驴\t🫏\n驴子\t🫏\n\
驼峰\t🐪\n驼鹿\t🫎\n驾帆船\t⛵\uFE0F\n驾雪橇\t🛷\n驾驶\t🚙\n骄傲\t🦚\n骄傲的\t🥲\n骆马\t🦙\n骆驼\t🐪🐫\n骑单车\t🚴\n骑山地车\t🚵\n骑山地车的人\t🚵🚵\u200D♂\uFE0F\n骑师\t🏇\n骑脚踏车者\t🚴\n骑自行车\t🚴🚵\n\
骑自行车的人\t🚴\n骑自行车者\t🚴🚵\n骑车\t🚴\u200D♂\uFE0F🚴\u200D♀\uFE0F🚵\u200D♀\uFE0F🚲\uFE0F\n骑车疾驰\t🚲\uFE0F\n骑马\t🏇🐎\n骡\t🫏\n骡子\t🫏\n骨\t🍖🍗\n骨头\t🦴☠\uFE0F\n骨架\t🩻\n骨灰\t⚱\uFE0F\n骨灰缸\t⚱\uFE0F\n\
骨灰罐\t⚱\uFE0F\n骨骼\t🦴🩻\n骰子\t🎲\n骰子游戏\t🎲\n骷髅\t☠\uFE0F💀🏴\u200D☠\uFE0F\n高亮度\t🔆\n高亮度按钮\t🔆\n高兴\t😀😃😄😆\n高压\t⚡\uFE0F\n高尔夫\t🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F🏌\uFE0F\u200D♀\uFE0F⛳\uFE0F🚩\n高尔夫球洞\t⛳\uFE0F\n\
高尔夫练球场\t🏌\uFE0F\u200D♀\uFE0F\n高帽\t🎩\n高楼大厦\t🏙\uFE0F\n高球\t🤾🤾\u200D♀\uFE0F⛳\uFE0F\n高跟\t👠\n高跟鞋\t👠\n高速\t🚅\n高速公路\t🛣\uFE0F\n高速列车\t🚄\n高铁\t🚄🚅\n高音量\t🔊\n高音量的扬声器\t🔊\n\
鬼\t👻👹👺\n鬼屋\t🏚\uFE0F\n鬼牌\t🃏\n鬼脸\t😬👻\n魔咒\t🧙\n魔幻\t🧝\n魔术\t🪄\n魔术师\t🧙🪄\n魔杖\t🪄\n魔棒\t🪄\n魔法\t🧝🔮🪄\n魔鬼\t👹\n鱼\t🐟\uFE0F🐠🐡🦈🐙🍥♓\uFE0F\n鱼杆\t🎣\n鱼板\t🍥\n\
鱼钩\t🪝\n鱼饼\t🍥\n鱿鱼\t🦑\n鲜花\t💐\n鲤鱼旗\t🎏\n鲨\t🦈\n鲨鱼\t🦈\n鲸\t🐳\n鲸鱼\t🐋\n鳄梨\t🥑\n鳄鱼\t🐊\n鳌\t🦞\n鸟\t🐦\uFE0F🕊\uFE0F🦅🦆🦢🦉🦤🪶\n鸟巢\t🪹🪺\n鸟类学\t🐦\uFE0F\n鸟蛋\t🪺\n\
鸡\t🐔🐓🐤\n鸡尾酒\t🍸\uFE0F🍹\n鸡尾酒杯\t🍸\uFE0F\n鸡肉\t🍗\n鸡腿\t🍗\n鸢尾花\t⚜\uFE0F\n鸣叫\t🪿\n鸦叫声\t🐦\u200D⬛\n鸦科\t🐦\u200D⬛\n鸭\t🦆\n鸭子\t🦆🪿\n鸭群\t🪿\n鸭脚板\t🐬\n鸭舌帽\t🧢\n鸽\t🕊\uFE0F\n\
鸽子\t🕊\uFE0F\n鹅\t🪿\n鹅群\t🪿\n鹤嘴锄\t⛏\uFE0F\n鹦鹉\t🦜\n鹰\t🦅\n鹰嘴豆\t🧆\n鹿\t🦌\n鹿角\t🫎\n麋鹿\t🫎\n麦\t🎙\uFE0F🎤\n麦乳精饮料\t🥤\n麦克\t🎙\uFE0F🎤\n麦克风\t🎤🎙\uFE0F\n麻将\t🀄\uFE0F\n麻将红中\t🀄\uFE0F\n\
麻线\t🪢\n黄\t💛🟡🟨\n黄包车\t🛺\n黄心\t💛\n黄昏\t🌆\n黄油\t🧈\n黄油果\t🥑\n黄瓜\t🥒\n黄色\t🟡🟨\n黄色圆\t🟡\n黄色圆圈\t🟡\n黄色方块\t🟨\n黄豆\t🫛\n黄道十二宫\t👬🦁🐂🐏🐐🐍🐟\uFE0F🦀\n\
黏土\t🧱\n黑\t🖤⚫\uFE0F\n黑心\t🖤\n黑旗\t🏴\n黑桃\t♠\uFE0F\n黑桃花色\t♠\uFE0F\n黑猫\t🐈\u200D⬛\n黑白方格\t🏁\n黑白方格旗\t🏁\n黑线大方框\t⬛\uFE0F\n黑线方形按钮\t🔲\n黑线正方形按钮\t🔲\n黑色\t🖤🐈\u200D⬛🐦\u200D⬛⬛\uFE0F◼\uFE0F◾\uFE0F▪\uFE0F\n\
黑色中小方块\t◾\uFE0F\n黑色中方块\t◼\uFE0F\n黑色圆\t⚫\uFE0F\n黑色大方形\t⬛\uFE0F\n黑色小方块\t▪\uFE0F\n黑色方形按钮\t🔲\n黑色旗\t🏴\n黑色旗子\t🏴\n黑色旗帜\t🏴\n黑色正方形按钮\t🔲\n黑色的心\t🖤\n黑色的鸟\t🐦\u200D⬛\n\
黑色笔尖\t✒\uFE0F\n黑边线方形按钮\t🔲\n黑边线正方形按钮\t🔲\n鼓\t🥁🪘\n鼓声\t🥁\n鼓掌\t👏\n鼓槌\t🥁\n鼠\t🐭🐁🐀\n鼠标\t🖱\uFE0F🖲\uFE0F\n鼬\t🦦🦨\n鼻\t👃🐽\n鼻子\t👃🥸🐽\n鼻涕\t🤧\n齿轮\t⚙\uFE0F\n\
龇牙咧嘴\t😬\n龙\t🐉🐲\n龙卷风\t🌪\uFE0F🌀\n龙头\t🐲\n龙虾\t🦞\n龟\t🐢\n！\t‼\uFE0F⁉\uFE0F❕\uFE0F❗\uFE0F\n！！\t‼\uFE0F\n！？\t⁉\uFE0F\n？\t⁉\uFE0F❔\uFE0F";

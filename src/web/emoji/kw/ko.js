// Xavo Radovoriz: the words that suggest an emoji (ko). Unicode CLDR (Unicode License) and our own words.
// Made by tools/emoji/build-keywords.
(window.XAVO_EMOJI_KW=window.XAVO_EMOJI_KW||{})["ko"]="!\t❕\uFE0F\n\"가능\"\t🉑\n\"금지\"\t🈲\n\"무료 아님\"\t🈶\n\"무료\"\t🈚\uFE0F\n\"봉사료\"\t🈂\uFE0F\n\"비밀\"\t㊙\uFE0F\n\"비어 있음\"\t🈳\n\"빈방없음\"\t🈵\n\"신청\"\t🈸\n\"여기\"\t🈁\n\"영업 중\"\t🈺\n\"예약\"\t🈯\uFE0F\n\
\"월간\"\t🈷\uFE0F\n\"축하\"\t㊗\uFE0F\n\"할인\"\t🉐🈹\n+1\t👍\uFE0F\n-1\t👎\uFE0F\n0\t0\uFE0F⃣\n00분\t🕐\uFE0F🕑\uFE0F🕒\uFE0F🕓\uFE0F🕔\uFE0F🕕\uFE0F🕖\uFE0F🕗\uFE0F\n1\t🕐\uFE0F🕜\uFE0F1\uFE0F⃣\n10\t🕙\uFE0F\n100\t💶\n10:00\t🕙\uFE0F\n10:30\t🕥\uFE0F\n10시\t🕙\uFE0F🕥\uFE0F\n\
10억\t💰\uFE0F💷\n11\t🕚\uFE0F\n11:00\t🕚\uFE0F\n11:30\t🕦\uFE0F\n11시\t🕚\uFE0F🕦\uFE0F\n12\t🕛\uFE0F\n1234\t🔢\n12:00\t🕛\uFE0F\n12:30\t🕧\uFE0F\n12시\t🕛\uFE0F\n12시 30분\t🕧\uFE0F\n18금\t🔞\n18세\t🔞\n18세 이하 금지\t🔞\n1:00\t🕐\uFE0F\n1:30\t🕜\uFE0F\n\
1시\t🕐\uFE0F\n1시 30분\t🕜\uFE0F\n2\t🕑\uFE0F2\uFE0F⃣\n24시\t🏪\n2:00\t🕑\uFE0F\n2:30\t🕝\uFE0F\n2등\t🥈\n2시\t🕑\uFE0F🕝\uFE0F\n3\t👌🕒\uFE0F3\uFE0F⃣\n30\t🕜\uFE0F🕟\uFE0F\n30분\t🕧\uFE0F🕝\uFE0F🕞\uFE0F🕟\uFE0F🕠\uFE0F🕡\uFE0F🕣\uFE0F🕤\uFE0F\n3:00\t🕒\uFE0F\n3:30\t🕞\uFE0F\n\
3시\t🕒\uFE0F🕞\uFE0F\n4\t🍀🕓\uFE0F🕟\uFE0F4\uFE0F⃣\n4:00\t🕓\uFE0F\n4:30\t🕟\uFE0F\n4시\t🕓\uFE0F🕟\uFE0F\n5\t✋\uFE0F🕔\uFE0F5\uFE0F⃣\n500잔\t🍺\n5:00\t🕔\uFE0F\n5:30\t🕠\uFE0F\n5–0\t🚓\n5시\t🕔\uFE0F\n5시 30분\t🕠\uFE0F\n6\t🕕\uFE0F6\uFE0F⃣\n6:00\t🕕\uFE0F\n6:30\t🕡\uFE0F\n\
6시\t🕕\uFE0F\n6시 30분\t🕡\uFE0F\n7\t🕖\uFE0F7\uFE0F⃣\n7:00\t🕖\uFE0F\n7:30\t🕢\uFE0F\n7시\t🕖\uFE0F🕢\uFE0F\n7시 30분\t🕢\uFE0F\n8\t🕗\uFE0F🎱8\uFE0F⃣\n8:00\t🕗\uFE0F\n8:30\t🕣\uFE0F\n8번 공\t🎱\n8시\t🕗\uFE0F\n8시 30분\t🕣\uFE0F\n9\t🕘\uFE0F9\uFE0F⃣\n9:00\t🕘\uFE0F\n\
9:30\t🕤\uFE0F\n9시\t🕘\uFE0F\n9시 30분\t🕤\uFE0F\n?\t❓\uFE0F\na\t🅰\uFE0F\na+\t💯\nab\t🆎\nabc\t🔤\nabcd\t🔠\natm\t🏧\nb\t🅱\uFE0F\nbrb\t🔜\nb형\t🅱\uFE0F\ncd\t💿\uFE0F\ncl\t🆑\ncl 버튼\t🆑\ncool\t🆒\ndna\t🧬\ndvd\t💿\uFE0F📀\nfm\t📻\uFE0F\n\
i\tℹ\uFE0F\nid\t🪪🆔\nkoko\t🈁\nktx\t🚄🚅\nlgbt\t🏳\uFE0F\u200D🌈\nlgbtq\t🏳\uFE0F\u200D🌈\nm\tⓂ\uFE0F\nmd\t💽\nnew\t🆕\nng\t🆖\no\t🅾\uFE0F\no 버튼\t🅾\uFE0F\nok\t👌🙆🙆\u200D♂\uFE0F🙆\u200D♀\uFE0F🆗\nomg\t🙆\nomw\t🔜\np\t🅿\uFE0F\npc\t💻\uFE0F\n\
sa\t🈂\uFE0F\nsos\t🆘\nsuv\t🚙\nt 렉스\t🦖\ntm\t™\uFE0F\ntv\t📺\uFE0F\nufo\t👽\uFE0F👾🛸\nup\t🆙\nu자\t🧲\nv 모양\t🔰\nvs\t🆚\nwc\t🚾\nwi-fi\t🛜\nwlan\t🛜\nx\t✖\uFE0F❌\uFE0F❎\uFE0F\n〒♪&%\t🔣\nㅇ\t⭕\uFE0F\nㅋㅋㅋ\t😆🤣\nㅎㅎ\t😄😂\n\
ㅎㅎㅎ\t😆🤣\n満\t🈵\n가게\t🏪🏬\n가금\t🪿\n가는 중\t👣🔜\n가득\t🈵\n가득넣은\t🥙\n가든 파티\t👒\n가라데\t🥋\n가라오케\t🎤\n가락신\t🩴\n가로\t🚥\n가로 신호등\t🚥\n가리키기\t☝\uFE0F🫵\n\
가리키다\t🫵🈯\uFE0F\n가리킬 지\t🈯\uFE0F\n가면\t🎭\uFE0F🥸👹👺\n가뭄\t🌵\n가방\t👜👝🛍\uFE0F🎒💰\uFE0F💼🛄\n가버림\t💨\n가벼운\t🪶\n가부좌\t🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F\n가부좌한 남자\t🧘\u200D♂\uFE0F\n가부좌한 \
사람\t🧘\n가부좌한 여자\t🧘\u200D♀\uFE0F\n가수\t🧑\u200D🎤👨\u200D🎤👩\u200D🎤\n가스\t⛽\uFE0F\n가슴이 아픈\t💔\n가시\t🦔\n가십\t💁\n가운데 손가락\t🖕\n가위\t✂\uFE0F✌\uFE0F💇\u200D♂\uFE0F💇\u200D♀\uFE0F\n가위와 빗\t💇\n가을\t🍂🥮\n\
가을 낙엽\t🍃\n가이드\t🪬\n가재\t🦞\n가족\t👪\uFE0F👨\u200D👩\u200D👦👨\u200D👩\u200D👧👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👦\u200D👦👨\u200D👩\u200D👧\u200D👧👨\u200D👨\u200D👦👨\u200D👨\u200D👧\n가족: 남자 남자 남자 아이\t👨\u200D👨\u200D👦\n\
가족: 남자 남자 남자 아이 남자 아이\t👨\u200D👨\u200D👦\u200D👦\n가족: 남자 남자 아이\t👨\u200D👦\n가족: 남자 남자 아이 남자 아이\t👨\u200D👦\u200D👦\n가족: 남자 남자 여자 아이\t👨\u200D👨\u200D👧\n가족: 남자 남자 \
여자 아이 여자 아이\t👨\u200D👨\u200D👧\u200D👧\n가족: 남자 여자 남자 아이\t👨\u200D👩\u200D👦\n가족: 남자 여자 남자 아이 남자 아이\t👨\u200D👩\u200D👦\u200D👦\n가족: 남자 여자 아이\t👨\u200D👧\n가족: 남자 여자 아이 \
남자 아이\t👨\u200D👧\u200D👦\n가족: 남자 여자 아이 여자 아이\t👨\u200D👧\u200D👧\n가족: 남자 여자 여자 아이\t👨\u200D👩\u200D👧\n가족: 남자 여자 여자 아이 남자 아이\t👨\u200D👩\u200D👧\u200D👦\n가족: 남자 여자 여자 \
아이 여자 아이\t👨\u200D👩\u200D👧\u200D👧\n가족: 여자 남자 아이\t👩\u200D👦\n가족: 여자 남자 아이 남자 아이\t👩\u200D👦\u200D👦\n가족: 여자 여자 남자 아이\t👩\u200D👩\u200D👦\n가족: 여자 여자 남자 아이 남자 아이\t👩\u200D👩\u200D👦\u200D👦\n\
가족: 여자 여자 아이\t👩\u200D👧\n가족: 여자 여자 아이 남자 아이\t👩\u200D👧\u200D👦\n가족: 여자 여자 아이 여자 아이\t👩\u200D👧\u200D👧\n가족: 여자 여자 여자 아이\t👩\u200D👩\u200D👧\n가족: 여자 여자 여자 아이 \
여자 아이\t👩\u200D👩\u200D👧\u200D👧\n가죽 끈\t🩴\n가지\t🍆\n가지진 뿔\t🫎\n각\t📐\n각얼음\t🧊\n간\t🍧\n간 얼음\t🍧\n간호사\t🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F\n갈고리\t🪝\n갈기\t🦁\n갈색\t🤎🟤🟫\n갈색 \
사각형\t🟫\n갈색 원\t🟤\n갈색 하트\t🤎\n감귤\t🍊\n감기\t😷🤧\n감동\t🥲\n감동 없는\t😐\uFE0F\n감사\t🥲🥹🙏\n감싼\t🫔\n감은 눈\t😚😙\n감자\t🥔\n감자튀김\t🍟\n감정\t🥹😢💝💖💗💓💞💕\n\
감정없는\t😑\n감탄\t🫢🥹\n갑각류\t🦐\n갑자기 깨달은\t🤭\n갓 태어난 병아리\t🐣\n갓난아기\t👶🍼\n갓태어난\t👩\u200D🍼👨\u200D🍼🧑\u200D🍼🐥\n강\t🚣🚣\u200D♂\uFE0F🚣\u200D♀\uFE0F\n강사\t🧑\u200D🏫👨\u200D🏫👩\u200D🏫\n\
강아지\t🐶🐕\uFE0F🐩\n강아지 눈\t🥺\n강아지 얼굴\t🐶\n강연자\t🧑\u200D🏫👨\u200D🏫👩\u200D🏫\n강우\t☔\uFE0F\n강한 비\t☔\uFE0F\n강함\t💪\n같음\t🟰\n같이 춤춰요\t🕺\n개\t🐕\uFE0F🦴🐶🐕\u200D🦺🐩\n개구리\t🐸\n\
개구리 얼굴\t🐸\n개띠\t🐶\n개미\t🐜\n개발자\t🧑\u200D💻👨\u200D💻👩\u200D💻\n개성있는\t😎\n개월\t🈷\uFE0F\n개인\t💻\uFE0F\n갬블\t🎰\n거기 있어?\t👋\n거꾸로 된 얼굴\t🙃\n거듭 신\t🈸\n거래\t🤝\n거미\t🕷\uFE0F🕸\uFE0F\n\
거미줄\t🕸\uFE0F\n거북\t🐢\n거북이\t🐢\n거울\t🪞\n거위\t🪿\n거절\t🫷🫸\n거짓말\t🤥\n거짓말쟁이\t🤥\n거짓말하는\t🤥\n거짓말하는 얼굴\t🤥\n거품\t🫧\n걱정\t😟🫦\n걱정스러운\t😨🫦😟\n걱정스러운 \
얼굴\t😟\n걱정스러움\t😟\n건강\t❤\uFE0F\u200D🩹🍎🫚🥗\n건강관리\t🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F\n건널목\t🚸\n건물\t🏛\uFE0F🏗\uFE0F🏘\uFE0F🏚\uFE0F🏠\uFE0F🏢🏣🏤\n건물 공사\t🏗\uFE0F\n건반\t🎹\n건배\t🥂\n건배하는 \
샴페인 잔\t🥂\n건설\t👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F\n건설 노동자\t👷\n건설 현장 남자 노동자\t👷\u200D♂\uFE0F\n건설 현장 여자 노동자\t👷\u200D♀\uFE0F\n건전지\t🔋\n건축가\t🧑\u200D💼👨\u200D💼👩\u200D💼\n걷기\t🚶🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F\n\
걷는 남자\t🚶\u200D♂\uFE0F🚶\n걷는 사람\t🚶🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F\n걷는 여자\t🚶\u200D♀\uFE0F\n걸리게 하다\t🪝\n걸어가는 사람\t🚶🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F\n걸음\t👣\n검\t🤺⚔\uFE0F\n검거\t👮\n검색\t🔍\uFE0F🔎\n검색하기\t🔍\uFE0F🔎\n\
검은\t🐈\u200D⬛\n검은 고양이\t🐈\u200D⬛\n검은 구멍\t🕳\uFE0F\n검은 새\t🐦\u200D⬛\n검은색 깃발\t🏴\n검은색 미디엄-스몰 사각형\t◾\uFE0F\n검은색 원\t⚫\uFE0F\n검은색 작은 사각형\t▪\uFE0F\n검은색 큰 사각형\t⬛\uFE0F\n\
검은색 펜촉\t✒\uFE0F\n검은색 하트\t🖤\n검정\t🖤🐦\u200D⬛\n검정색 중간 사각형\t◼\uFE0F\n검지\t🤞☝\uFE0F\n검지손가락\t👈\uFE0F👉\uFE0F👆\uFE0F👇\uFE0F\n검지와 중지 크로스\t🤞\n겁\t🫦\n겁먹은\t😦😧😓\n게\t🦀\n게으른\t🦥\n\
게이\t👬🌈🏳\uFE0F\u200D🌈\n게이머\t👾\n게임\t👾🏐🎳🏏🏑🏒🏓🥌\n게임패드\t🎮\uFE0F\n게자리\t♋\uFE0F🦀\n겨울\t☃\uFE0F⛄\uFE0F\n격식\t🤵🤵\u200D♂\uFE0F🤵\u200D♀\uFE0F\n격식있는\t👔\n격식차린\t🎩\n격자 무늬\t🏁\n\
격자 무늬 깃발\t🏁\n견과류\t🥜🌰\n결별\t💔\n결승선 깃발\t🏁\n결심\t💭\n결투\t🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n결혼\t💒💍\n결혼식\t💒🤵🤵\u200D♂\uFE0F🤵\u200D♀\uFE0F👰👰\u200D♂\uFE0F👰\u200D♀\uFE0F💍\n결혼한\t💒\n경고\t🚨⚠\uFE0F\n\
경기\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F🏅🏐\n경기에서 짐\t🎲\n경기장\t🏟\uFE0F\n경도\t🌐\n경락\t💆\n경례\t🫡🖖\n경례하는 얼굴\t🫡\n경마\t🏇🐎\n경보\t🚨\n경비대\t💂💂\u200D♂\uFE0F💂\u200D♀\uFE0F\n\
경비대원\t💂💂\u200D♂\uFE0F💂\u200D♀\uFE0F\n경비행기\t🛩\uFE0F\n경삼륜차\t🛺\n경유\t⛽\uFE0F\n경전철\t🚈\n경주\t🏍\uFE0F\n경주용 자동차\t🏎\uFE0F\n경찰\t👮👮\u200D♂\uFE0F👮\u200D♀\uFE0F🚓🚔\uFE0F🚨\n경찰관\t👮👮\u200D♂\uFE0F👮\u200D♀\uFE0F\n\
경찰복\t👮\u200D♂\uFE0F👮\u200D♀\uFE0F\n경찰차\t🚓🚔\uFE0F\n경찰차 사이렌\t🚨\n계단\t🪜\n계란\t🐣🥚🍳\n계란 프라이\t🍳\n계산\t🧮\n계산한\t🤑\n고구마\t🍠\n고글\t🥽\n고급\t👛\n고기\t🍖🍗🥩🥓🥧\n고기 \
덩어리\t🍖\n고깃덩이\t🥩\n고깔모자\t🥳\n고드름\t🥶\n고래\t🐋🐳\n고려해서\t🤔\n고르디타\t🫓\n고리\t➰\uFE0F🪝\n고리가 있는 행성\t🪐\n고릴라\t🦍\n고마워\t🙏🫂\n고민이 많은\t😧\n고소하다는\t😼\n\
고소하다는 웃음 짓는 고양이\t😼\n고속\t🚄🚅\n고속도로\t🛣\uFE0F\n고속상승 버튼\t⏫\uFE0F\n고속열차\t🚄\n고속철\t🚅\n고스톱\t🎴\n고스트\t👻\n고슴도치\t🦔\n고압\t⚡\uFE0F\n고압 경고\t⚡\uFE0F\n고압 주의\t⚡\uFE0F\n\
고양이\t🐈\uFE0F😺😸😹😻😼😽🙀\n고양이 같은\t🐈\u200D⬛\n고양이 얼굴\t🐱\n고전\t🏛\uFE0F\n고전 빌딩\t🏛\uFE0F\n고전 양식의 건축물\t🏛\uFE0F\n고정용 핀\t🧷\n고집불통\t🫏\n고추\t🌶\uFE0F🫑\n고통\t🥲\n곡괭이\t⛏\uFE0F⚒\uFE0F\n\
곡선\t🪝\n곡식\t🌾\n곡예\t🤸\n곤돌라\t🚠🚡\n곤란\t💦\n곤충\t🦋🐛🐜🐝🪲🦗🪳🕷\uFE0F\n곧\t🔜\n곧 진행된다는 신호\t🔜\n곧 진행된다는 표시\t🔜\n곧 진행된다는 화살표\t🔜\n골\t🥍🥅\n골대\t🥅\n\
골드\t🥇🪙\n골치 아파하는 남자\t🤦\u200D♂\uFE0F\n골치 아파하는 사람\t🤦\n골치 아파하는 여자\t🤦\u200D♀\uFE0F\n골치아픔\t💆\n골퍼\t🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F\n골프\t⛳\uFE0F🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F🏌\uFE0F\u200D♀\uFE0F🚩\n골프 선수\t🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F\n\
골프 연습장\t🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F\n골프선수\t🏌\uFE0F\u200D♀\uFE0F\n골프치는 남자\t🏌\uFE0F\u200D♂\uFE0F\n골프치는 사람\t🏌\uFE0F\n골프치는 여자\t🏌\uFE0F\u200D♀\uFE0F\n골프티\t🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F\n곰\t🐻🐻\u200D❄\uFE0F🍯🧸\n곰 얼굴\t🐻\n\
곰곰히\t🤔\n곰돌이\t🐻\n곰발바닥\t🐾\n곰발자국\t🐾\n곰인형\t🧸\n곱셈\t✖\uFE0F❌\uFE0F❎\uFE0F\n곱셈기호\t✖\uFE0F\n곱슬\t➰\uFE0F\n곱슬곱슬한\t➿\uFE0F\n곱슬머리\t👨\u200D🦱👩\u200D🦱🧑\u200D🦱\n곱하기\t✖\uFE0F❌\uFE0F❎\uFE0F\n\
공\t🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F🏌\uFE0F\u200D♀\uFE0F⛹\uFE0F⛹\uFE0F\u200D♂\uFE0F⛹\uFE0F\u200D♀\uFE0F🤾\u200D♀\uFE0F🎊\n공 가진 남자\t⛹\uFE0F\u200D♂\uFE0F\n공 가진 여자\t⛹\uFE0F\u200D♀\uFE0F\n공 튀기는 남자\t⛹\uFE0F\u200D♂\uFE0F\n공 튀기는 사람\t⛹\uFE0F\n공 튀기는 여자\t⛹\uFE0F\u200D♀\uFE0F\n\
공구\t🧰\n공구통\t🧰\n공구함\t🧰\n공놀이\t🤾\n공룡\t🦕🦖\n공부\t🏫📚\uFE0F\n공부벌레\t🤓\n공사\t🏗\uFE0F🚧🚩\n공사 중\t🚧\n공사 중 표시\t🚧\n공상에 잠긴 얼굴\t😶\u200D🌫\uFE0F\n공업\t🧑\u200D🏭👨\u200D🏭👩\u200D🏭\n\
공연\t🎫🎭\uFE0F\n공원\t🏞\uFE0F\n공을 갖고 있는 남자\t⛹\uFE0F\u200D♂\uFE0F\n공을 갖고 있는 사람\t⛹\uFE0F\n공을 갖고 있는 여자\t⛹\uFE0F\u200D♀\uFE0F\n공작\t🦚\n공장\t🏭\uFE0F🧑\u200D🏭👨\u200D🏭👩\u200D🏭\n공장 남자 직원\t👨\u200D🏭\n\
공장 여자 직원\t👩\u200D🏭\n공장 직원\t🧑\u200D🏭\n공주\t👸\n공주님\t👸\n공중\t🚡\n공중부양\t🕴\uFE0F\n공중에 떠 있는 정장 입은 남자\t🕴\uFE0F\n공중화장실\t🚻🚾\n공책\t📓📔📒\n공평한\t⚖\uFE0F\n공포\t😨😱🧛🧛\u200D♂\uFE0F🧛\u200D♀\uFE0F🧟🧟\u200D♂\uFE0F🧟\u200D♀\uFE0F\n\
공포에 가득찬 얼굴\t😨\n공포에 절규하는 얼굴\t😱\n과나코\t🦙\n과녁\t🎯\n과녁 명중\t🎯\n과일\t🍇🍈🍉🍊🍋🍌🍍🥭\n과피모\t👲\n과학\t🦠🔍\uFE0F🔎🧪🔬🔭📡\n과학자\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬🥼\n\
관\t⚰\uFE0F\n관람차\t🎡\n관리자\t🧑\u200D💼👨\u200D💼👩\u200D💼\n관자놀이\t💆\u200D♂\uFE0F💆\u200D♀\uFE0F\n광대\t🤡\n광대역\t🛜\n광산\t⛏\uFE0F\n광학\t💽💿\uFE0F📀\n괭이\t🐈\uFE0F\n괴로움\t😧\n괴로워하는\t😧\n괴로워하는 \
얼굴\t😧\n괴물\t💩👹👽\uFE0F🧌\n괴짜\t😜🤪🤓\n괴짜 얼굴\t🤪\n교사\t🧑\u200D🏫👨\u200D🏫👩\u200D🏫\n교수\t🧑\u200D🏫👨\u200D🏫👩\u200D🏫\n교외\t🏠\uFE0F🏡\n교육\t🎓\uFE0F📕📖📗📘📙📚\uFE0F\n교자\t🥟\n교차\t🤞🔀🎌\n\
교차된 검 두개\t⚔\uFE0F\n교차된 깃발\t🎌\n교차로\t🚥🚦\n교통\t🚥🚦🚸⛔\uFE0F\n교통수단\t🚂🚃🚈🚝🚌🚐🚑\uFE0F🚕\n교통신호\t🛑\n교환\t💱\n교활한\t😏\n교회\t⛪\uFE0F👼🔔\n교회 결혼식\t💒\n구\t9\uFE0F⃣\n\
구경\t👀\n구글리\t👀\n구급\t⛑\uFE0F\n구급차\t🚑\uFE0F\n구기종목\t🤾🤾\u200D♂\uFE0F🤾\u200D♀\uFE0F🥅\n구더기\t🪰\n구두\t👞👠\n구르기\t🤣\n구름\t☁\uFE0F💨💭⛅\uFE0F⛈\uFE0F🌤\uFE0F🌥\uFE0F🌦\uFE0F\n구름 뒤의 해\t⛅\uFE0F\n구름에 \
가린 해\t⛅\uFE0F\n구멍\t🕳\uFE0F⛳\uFE0F\n구멍이 뽕뽕\t🧽\n구명 기구\t🛟\n구명 튜브\t🛟\n구명부환\t🛟\n구명조끼\t🦺\n구부린 다리\t🦵\n구부린 모자\t🧢\n구부린 팔\t💪\n구불구불한\t🥨\n구사일생\t😥\n\
구속\t👮👮\u200D♂\uFE0F👮\u200D♀\uFE0F\n구슬\t🔮🧿\n구식\t📼\n구역질을 하는 얼굴\t🤢\n구운\t🍠\n구조\t🧑\u200D🚒👨\u200D🚒👩\u200D🚒🛟🆘\n구조 신호\t🆘\n구조대원 헬멧\t⛑\uFE0F\n구조원\t🛟\n구토\t🤢\n구하다\t🛟\n\
국\t🍲\n국가 행사\t🎌\n국기\t🎌\n국립\t🏞\uFE0F\n국립공원\t🏞\uFE0F\n국수\t🍜\n군대\t🫡🎖\uFE0F🪖\n군모\t🪖\n군용\t🪖\n군용 헬멧\t🪖\n군인\t🥷🪖\n군주\t🫅\n굴\t🦪\n굿\t👍\uFE0F\n굿 럭\t🫡\n굿바이\t🫂\n\
굿밤\t🛌\n궁수\t🏹♐\uFE0F\n궁전\t🏯🏰\n권총\t🔫\n권투\t🥊\n권투 글러브\t🥊\n귀\t👂\uFE0F🧏👯\u200D♂\uFE0F\n귀뚜라미\t🦗\n귀를 막고 있는 원숭이\t🙉\n귀신\t👻\n귀신얼굴\t👻\n귀여움\t💞🩷\n귀족\t🫅\n\
균류\t🍄\n균형\t🤹🤹\u200D♂\uFE0F⚖\uFE0F\n귤\t🍊\n그래프\t💹📈📉📊\n그럴리 없어\t🤯\n그루브\t💃🕺\n그룻\t🍜\n그릇과 숟가락\t🥣\n그리움\t😢\n그린\t💚🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F🥗🔰\n그림\t🖼\uFE0F🎨\n그림 \
그리기\t🎨\n그림 액자\t🖼\uFE0F\n그만\t🫷🫸\n그만두다\t🫳\n그만두라는\t🫳\n그만두라는 손\t🫳\n그물채\t🥍\n그믐\t🌑\n그믐달\t🌜\uFE0F🌑🌘\n그믐달 하현\t🌘\n극장\t🎭\uFE0F🎦\n근위병\t💂💂\u200D♂\uFE0F💂\u200D♀\uFE0F\n\
근육\t💪\n글라스\t🥛\n글래스\t🍷🥃\n글러브\t🥊\n글로벌\t🌍\uFE0F🌎\uFE0F🌏\uFE0F\n글로브\t🥎\n글썽이는 눈\t🥺\n글쎄\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n글쓰기\t✍\uFE0F\n글을 쓰고 있는 손\t✍\uFE0F\n금\t🪙\n금메달\t🥇🏅\n\
금발\t👱👱\u200D♀\uFE0F👱\u200D♂\uFE0F👵\n금발 남자\t👱\u200D♂\uFE0F\n금발 여자\t👱\u200D♀\uFE0F\n금발인 사람\t👱\n금방 돌아옴\t🔜\n금속\t🪙\n금연\t🚭\uFE0F\n금연 구역\t🚭\uFE0F\n금연 구역 신호\t🚭\uFE0F\n금연 신호\t🚭\uFE0F\n\
금지\t🚫🙈🙉🙊🙅🔕⛔\uFE0F🚳\n금지된\t🙈\n금하다\t🈲\n금할 금\t🈲\n급하강 버튼\t⏬\uFE0F\n급한\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F\n긍지\t🥲\n기계 팔\t🦾\n기관차\t🚂\n기구\t✂\uFE0F🔬\n기념\t🎈🎊🎑🎗\uFE0F\n\
기념일\t💝💞💕💏👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨👩\u200D❤\uFE0F\u200D💋\u200D👩💑\n기니비사우\t🇬🇼\n기다려\t🫷🫸🤌\n기다림\t⏳\uFE0F\n기도\t🙏🤲📿🛐\n기도실\t🛐\n기도하는 사람\t🙏\n기도한\t👏\n\
기독교\t⛪\uFE0F✝\uFE0F☦\uFE0F\n기록\t🧾⏺\uFE0F\n기름\t🛢\uFE0F🪔\n기름 램프\t🪔\n기름통\t🛢\uFE0F\n기린\t🦒\n기모노\t👘\n기발한 생각\t💡\n기뻐하면서\t😹\n기뻐하면서 우는 고양이\t😹\n기쁨\t😊😹👏\n기쁨으로 \
가득찬 마음\t💖\n기쁨의 눈물\t🥹😹\n기쁨의 눈물을 흘리는 고양이 얼굴\t😹\n기쁨의 눈물을 흘리는 얼굴\t😂\n기사\t🐉⚜\uFE0F\n기생충\t🪱\n기수\t🏇\n기술\t🥷\n기술 전문가\t🧑\u200D💻👨\u200D💻👩\u200D💻\n\
기술자\t👨\u200D🔧👩\u200D🔧🧑\u200D🔬👨\u200D🔬👩\u200D🔬\n기어\t⚙\uFE0F\n기울어가는\t🌖\n기원 쪽지\t🎋\n기일\t🪦\n기장\t🧑\u200D✈\uFE0F👨\u200D✈\uFE0F👩\u200D✈\uFE0F\n기저귀\t🚼\uFE0F\n기차\t🚆🚂🚃🚅🚈🚉🚝🚞\n기차 \
터널\t🚞\n기차역\t🚉\n기타\t🎸\n기하학 무늬\t🔴🔵⚫\uFE0F⚪\uFE0F⬛\uFE0F⬜\uFE0F◼\uFE0F◻\uFE0F\n기호\t🔣💢♀\uFE0F♂\uFE0F〽\uFE0F\n기후변화\t🪸\n긴 북\t🪘\n긴장\t😅💗💆\n긴장한\t😟😰😓\n길찾기\t🧭⬆\uFE0F↗\uFE0F➡\uFE0F⬇\uFE0F↙\uFE0F⬅\uFE0F↖\uFE0F\n\
김\t☕\uFE0F\n김이 나는\t🍜\n깃\t🪶\n깃발\t🎏🏁🚩🏴🏳\uFE0F🏳\uFE0F\u200D🌈🏳\uFE0F\u200D⚧\uFE0F🇦🇨\n깃발: 가나\t🇬🇭\n깃발: 가봉\t🇬🇦\n깃발: 가이아나\t🇬🇾\n깃발: 감비아\t🇬🇲\n깃발: 건지\t🇬🇬\n깃발: \
과들루프\t🇬🇵\n깃발: 과테말라\t🇬🇹\n깃발: 괌\t🇬🇺\n깃발: 국제연합\t🇺🇳\n깃발: 그레나다\t🇬🇩\n깃발: 그리스\t🇬🇷\n깃발: 그린란드\t🇬🇱\n깃발: 기니\t🇬🇳\n깃발: 기니비사우\t🇬🇼\n\
깃발: 나미비아\t🇳🇦\n깃발: 나우루\t🇳🇷\n깃발: 나이지리아\t🇳🇬\n깃발: 남극 대륙\t🇦🇶\n깃발: 남수단\t🇸🇸\n깃발: 남아프리카\t🇿🇦\n깃발: 네덜란드\t🇳🇱\n깃발: 네팔\t🇳🇵\n깃발: \
노르웨이\t🇳🇴\n깃발: 노퍽섬\t🇳🇫\n깃발: 뉴질랜드\t🇳🇿\n깃발: 뉴칼레도니아\t🇳🇨\n깃발: 니우에\t🇳🇺\n깃발: 니제르\t🇳🇪\n깃발: 니카라과\t🇳🇮\n깃발: 대만\t🇹🇼\n깃발: 대한민국\t🇰🇷\n\
깃발: 덴마크\t🇩🇰\n깃발: 도미니카\t🇩🇲\n깃발: 도미니카 공화국\t🇩🇴\n깃발: 독일\t🇩🇪\n깃발: 동티모르\t🇹🇱\n깃발: 라오스\t🇱🇦\n깃발: 라이베리아\t🇱🇷\n깃발: 라트비아\t🇱🇻\n깃발: \
러시아\t🇷🇺\n깃발: 레바논\t🇱🇧\n깃발: 레소토\t🇱🇸\n깃발: 루마니아\t🇷🇴\n깃발: 룩셈부르크\t🇱🇺\n깃발: 르완다\t🇷🇼\n깃발: 리비아\t🇱🇾\n깃발: 리투아니아\t🇱🇹\n깃발: 리히텐슈타인\t🇱🇮\n\
깃발: 마다가스카르\t🇲🇬\n깃발: 마르티니크\t🇲🇶\n깃발: 마셜 제도\t🇲🇭\n깃발: 마요트\t🇾🇹\n깃발: 마카오(중국 특별행정구)\t🇲🇴\n깃발: 말라위\t🇲🇼\n깃발: 말레이시아\t🇲🇾\n깃발: \
말리\t🇲🇱\n깃발: 맨섬\t🇮🇲\n깃발: 멕시코\t🇲🇽\n깃발: 모나코\t🇲🇨\n깃발: 모로코\t🇲🇦\n깃발: 모리셔스\t🇲🇺\n깃발: 모리타니\t🇲🇷\n깃발: 모잠비크\t🇲🇿\n깃발: 몬테네그로\t🇲🇪\n\
깃발: 몬트세라트\t🇲🇸\n깃발: 몰도바\t🇲🇩\n깃발: 몰디브\t🇲🇻\n깃발: 몰타\t🇲🇹\n깃발: 몽골\t🇲🇳\n깃발: 미국\t🇺🇸\n깃발: 미국령 버진아일랜드\t🇻🇮\n깃발: 미얀마\t🇲🇲\n깃발: 미크로네시아\t🇫🇲\n\
깃발: 바누아투\t🇻🇺\n깃발: 바레인\t🇧🇭\n깃발: 바베이도스\t🇧🇧\n깃발: 바티칸 시국\t🇻🇦\n깃발: 바하마\t🇧🇸\n깃발: 방글라데시\t🇧🇩\n깃발: 버뮤다\t🇧🇲\n깃발: 베냉\t🇧🇯\n깃발: \
베네수엘라\t🇻🇪\n깃발: 베트남\t🇻🇳\n깃발: 벨기에\t🇧🇪\n깃발: 벨라루스\t🇧🇾\n깃발: 벨리즈\t🇧🇿\n깃발: 보스니아 헤르체고비나\t🇧🇦\n깃발: 보츠와나\t🇧🇼\n깃발: 볼리비아\t🇧🇴\n\
깃발: 부룬디\t🇧🇮\n깃발: 부르키나파소\t🇧🇫\n깃발: 부탄\t🇧🇹\n깃발: 북마리아나제도\t🇲🇵\n깃발: 북마케도니아\t🇲🇰\n깃발: 북한\t🇰🇵\n깃발: 불가리아\t🇧🇬\n깃발: 브라질\t🇧🇷\n\
깃발: 브루나이\t🇧🇳\n깃발: 사모아\t🇼🇸\n깃발: 사우디아라비아\t🇸🇦\n깃발: 사우스조지아 사우스샌드위치 제도\t🇬🇸\n깃발: 산마리노\t🇸🇲\n깃발: 상투메 프린시페\t🇸🇹\n깃발: 생피에르 \
미클롱\t🇵🇲\n깃발: 서사하라\t🇪🇭\n깃발: 세네갈\t🇸🇳\n깃발: 세르비아\t🇷🇸\n깃발: 세이셸\t🇸🇨\n깃발: 세인트루시아\t🇱🇨\n깃발: 세인트빈센트그레나딘\t🇻🇨\n깃발: 세인트키츠 네비스\t🇰🇳\n\
깃발: 세인트헬레나\t🇸🇭\n깃발: 소말리아\t🇸🇴\n깃발: 솔로몬 제도\t🇸🇧\n깃발: 수단\t🇸🇩\n깃발: 수리남\t🇸🇷\n깃발: 스리랑카\t🇱🇰\n깃발: 스웨덴\t🇸🇪\n깃발: 스위스\t🇨🇭\n깃발: \
스페인\t🇪🇸\n깃발: 슬로바키아\t🇸🇰\n깃발: 슬로베니아\t🇸🇮\n깃발: 시리아\t🇸🇾\n깃발: 시에라리온\t🇸🇱\n깃발: 신트마르턴\t🇸🇽\n깃발: 싱가포르\t🇸🇬\n깃발: 아랍에미리트\t🇦🇪\n\
깃발: 아루바\t🇦🇼\n깃발: 아르메니아\t🇦🇲\n깃발: 아르헨티나\t🇦🇷\n깃발: 아메리칸 사모아\t🇦🇸\n깃발: 아이슬란드\t🇮🇸\n깃발: 아이티\t🇭🇹\n깃발: 아일랜드\t🇮🇪\n깃발: 아제르바이잔\t🇦🇿\n\
깃발: 아프가니스탄\t🇦🇫\n깃발: 안도라\t🇦🇩\n깃발: 알바니아\t🇦🇱\n깃발: 알제리\t🇩🇿\n깃발: 앙골라\t🇦🇴\n깃발: 앤티가 바부다\t🇦🇬\n깃발: 앵귈라\t🇦🇮\n깃발: 어센션섬\t🇦🇨\n깃발: \
에리트리아\t🇪🇷\n깃발: 에스와티니\t🇸🇿\n깃발: 에스토니아\t🇪🇪\n깃발: 에콰도르\t🇪🇨\n깃발: 에티오피아\t🇪🇹\n깃발: 엘살바도르\t🇸🇻\n깃발: 영국\t🇬🇧\n깃발: 영국령 버진아일랜드\t🇻🇬\n\
깃발: 영국령 인도양 지역\t🇮🇴\n깃발: 예멘\t🇾🇪\n깃발: 오만\t🇴🇲\n깃발: 오스트레일리아\t🇦🇺\n깃발: 오스트리아\t🇦🇹\n깃발: 온두라스\t🇭🇳\n깃발: 올란드 제도\t🇦🇽\n깃발: 왈리스-푸투나 \
제도\t🇼🇫\n깃발: 요르단\t🇯🇴\n깃발: 우간다\t🇺🇬\n깃발: 우루과이\t🇺🇾\n깃발: 우즈베키스탄\t🇺🇿\n깃발: 우크라이나\t🇺🇦\n깃발: 유럽 연합\t🇪🇺\n깃발: 이라크\t🇮🇶\n깃발: 이란\t🇮🇷\n\
깃발: 이스라엘\t🇮🇱\n깃발: 이집트\t🇪🇬\n깃발: 이탈리아\t🇮🇹\n깃발: 인도\t🇮🇳\n깃발: 인도네시아\t🇮🇩\n깃발: 일본\t🇯🇵\n깃발: 자메이카\t🇯🇲\n깃발: 잠비아\t🇿🇲\n깃발: 저지\t🇯🇪\n\
깃발: 적도 기니\t🇬🇶\n깃발: 조지아\t🇬🇪\n깃발: 중국\t🇨🇳\n깃발: 중앙 아프리카 공화국\t🇨🇫\n깃발: 지부티\t🇩🇯\n깃발: 지브롤터\t🇬🇮\n깃발: 짐바브웨\t🇿🇼\n깃발: 체코\t🇨🇿\n깃발: \
칠레\t🇨🇱\n깃발: 카나리아 제도\t🇮🇨\n깃발: 카메룬\t🇨🇲\n깃발: 카보베르데\t🇨🇻\n깃발: 카자흐스탄\t🇰🇿\n깃발: 카타르\t🇶🇦\n깃발: 캄보디아\t🇰🇭\n깃발: 캐나다\t🇨🇦\n깃발: 케냐\t🇰🇪\n\
깃발: 케이맨 제도\t🇰🇾\n깃발: 코모로\t🇰🇲\n깃발: 코소보\t🇽🇰\n깃발: 코스타리카\t🇨🇷\n깃발: 코코스 제도\t🇨🇨\n깃발: 코트디부아르\t🇨🇮\n깃발: 콜롬비아\t🇨🇴\n깃발: 콩고-브라자빌\t🇨🇬\n\
깃발: 콩고-킨샤사\t🇨🇩\n깃발: 쿠바\t🇨🇺\n깃발: 쿠웨이트\t🇰🇼\n깃발: 쿡 제도\t🇨🇰\n깃발: 퀴라소\t🇨🇼\n깃발: 크로아티아\t🇭🇷\n깃발: 크리스마스섬\t🇨🇽\n깃발: 키르기스스탄\t🇰🇬\n\
깃발: 키리바시\t🇰🇮\n깃발: 키프로스\t🇨🇾\n깃발: 타지키스탄\t🇹🇯\n깃발: 탄자니아\t🇹🇿\n깃발: 태국\t🇹🇭\n깃발: 터크스 케이커스 제도\t🇹🇨\n깃발: 토고\t🇹🇬\n깃발: 토켈라우\t🇹🇰\n\
깃발: 통가\t🇹🇴\n깃발: 투르크메니스탄\t🇹🇲\n깃발: 투발루\t🇹🇻\n깃발: 튀니지\t🇹🇳\n깃발: 튀르키예\t🇹🇷\n깃발: 트리니다드 토바고\t🇹🇹\n깃발: 트리스탄다쿠나\t🇹🇦\n깃발: 파나마\t🇵🇦\n\
깃발: 파라과이\t🇵🇾\n깃발: 파키스탄\t🇵🇰\n깃발: 파푸아뉴기니\t🇵🇬\n깃발: 팔라우\t🇵🇼\n깃발: 팔레스타인 지구\t🇵🇸\n깃발: 페로 제도\t🇫🇴\n깃발: 페루\t🇵🇪\n깃발: 포르투갈\t🇵🇹\n\
깃발: 포클랜드 제도\t🇫🇰\n깃발: 폴란드\t🇵🇱\n깃발: 푸에르토리코\t🇵🇷\n깃발: 프랑스\t🇫🇷\n깃발: 프랑스령 기아나\t🇬🇫\n깃발: 프랑스령 폴리네시아\t🇵🇫\n깃발: 피지\t🇫🇯\n깃발: \
핀란드\t🇫🇮\n깃발: 필리핀\t🇵🇭\n깃발: 핏케언 제도\t🇵🇳\n깃발: 헝가리\t🇭🇺\n깃발: 홍콩(중국 특별행정구)\t🇭🇰\n깃발이 내려진 닫힌 우편함\t📪\uFE0F\n깃발이 내려진 열린 우편함\t📭\uFE0F\n\
깃발이 올려진 닫힌 우편함\t📫\uFE0F\n깃발이 올려진 열린 우편함\t📬\uFE0F\n깃털\t🪶\n깊어지는 마음\t💗\n깊어지는 사랑\t💗\n까마귀\t🐦\u200D⬛\n까먹은\t😧\n까악\t🐦\u200D⬛\n깜짝 놀란 얼굴\t😲🫢\n깜짝 \
놀람\t🫨\n깨끗한\t🪥\n깨달음\t💭\n깨무는\t🫦\n깨진 하트\t💔\n꺼내기\t⏏\uFE0F\n꺼냄\t⏏\uFE0F\n꺼냄 버튼\t⏏\uFE0F\n꺼짐\t📴\n꺾인 고개\t🥀\n꼬리를 무는 화살표\t🔁\n꼬리를 무는 화살표와 숫자 1\t🔂\n\
꼬마 악마\t👿\n꼬은\t🥨\n꼬인\t🪢\n꼬집기\t👌\n꼬집는\t🤌\n꼬집는 손\t🤏\n꼬집는 손가락\t🤌\n꼬치\t🍢🍡\n꼬투리\t🫛\n꼭\t🙏\n꼭 잡은\t👭👬\n꼭 쥐고\t✊\uFE0F\n꽃\t💐🌸💮🪷🏵\uFE0F🌹🥀🌺\n\
꽃 도장\t💮\n꽃 표시\t💮\n꽃게\t🦀\n꽃다발\t💐\n꽃모양 어묵\t🍥\n꽃모양 오뎅\t🍥\n꽃송이\t🌼🌸\n꽃이 피는\t🌸🌷\n꽃이 피다\t🌼\n꽝\t💥\n꽥꽥\t🪿\n꾸러미\t📦\uFE0F\n꿀\t🍯🐻🐝\n꿀꿀\t🐽\n\
꿀꿀이\t🐖\n꿀단지\t🍯\n꿀벌\t🐝\n꿀통\t🍯\n꿈\t💭🌒🌜\uFE0F\n끈\t🪢\n끔찍한\t😝🤢😢😞\n끝났어\t💅\n끝내기 화살표\t🔚\n낄낄거리는\t😏\n나\t🙋\n나 죽었어\t💀\n나누기\t➗\uFE0F🈹\n나누기 표시\t➗\uFE0F\n\
나눌 할\t🈹\n나눔\t🈹\n나무\t🌳🌲🌴🌵🍄🌰🪵🎋\n나무늘보\t🦥\n나뭇가지\t🪹🪺\n나비\t🦋\n나쁜\t😐\uFE0F😑\n나쁜것은 듣지도 말라\t🙉\n나쁜것은 말하지도 말라\t🙊\n나쁜것은 보지도 말라\t🙈\n\
나쁜놈\t🦹🦹\u200D♂\uFE0F\n나사\t🪛🔩\n나선형 눈\t😵\u200D💫\n나이스\t😁👍\uFE0F\n나이제한\t🔞\n나이지리아\t🇳🇬\n나이프\t🍽\uFE0F🍴\n나자르\t🧿\n나중에 봐\t👋\n나중에 얘기해\t👊\n나침반\t🧭\n나팔\t🥳📯\n\
낙담\t😔\n낙담한\t😅😞\n낙담한 얼굴\t😔\n낙성\t🌠\n낙엽\t🍂🌳\n낙엽수\t🌳\n낙옆\t🍁\n낙타\t🐪🐫\n낙하산\t🪂\n낚시\t🚣🚣\u200D♂\uFE0F🦦🐟\uFE0F🎣\n낚싯대\t🎣\n난\t🫓\n날\t🛼\n날 선택해\t🙋\n\
날개\t🪽🧚🧚\u200D♂\uFE0F🧚\u200D♀\uFE0F🦋💸\n날개 달린 돈\t💸\n날다\t🕊\uFE0F🪽\n날라오는 주먹\t👊\n날리기\t🪁\n날숨\t😮\u200D💨\n날숨 쉬는 얼굴\t😮\u200D💨\n날씨\t🌁🌡\uFE0F☀\uFE0F🌞☁\uFE0F🌤\uFE0F🌥\uFE0F🌦\uFE0F\n날아가는 \
돈\t💸\n날아오르다\t🪽\n날짜\t📅\n날카로운\t🪒\n낡은 주택 건물\t🏚\uFE0F\n남교사\t👨\u200D🏫\n남극\t🐧\n남녀 인형\t🎎\n남녀 커플\t👫\n남동쪽\t↘\uFE0F\n남서쪽\t↙\uFE0F\n남성\t👨👨\u200D🦰👨\u200D🦱👨\u200D🦳👨\u200D🦲👱\u200D♂\uFE0F👴👨\u200D🍼\n\
남성 기호\t♂\uFE0F\n남성 커플\t👬\n남성용\t🚹\uFE0F\n남성용 구두\t👞\n남성용 신발\t👞\n남아프리카\t🇿🇦\n남자\t👨👱🧔\u200D♂\uFE0F👨\u200D🦰👨\u200D🦱👨\u200D🦳👨\u200D🦲👱\u200D♂\uFE0F\n남자 가수\t👨\u200D🎤\n남자 \
경찰관\t👮\u200D♂\uFE0F\n남자 과학자\t👨\u200D🔬\n남자 근위병\t💂\u200D♂\uFE0F\n남자 기술 전문가\t👨\u200D💻\n남자 기장\t👨\u200D✈\uFE0F\n남자 농부\t👨\u200D🌾\n남자 댄서\t🕺\n남자 마법사\t🧙\u200D♂\uFE0F\n남자 뱀파이어\t🧛\u200D♂\uFE0F\n\
남자 소방관\t👨\u200D🚒\n남자 슈퍼 악당\t🦹\u200D♂\uFE0F\n남자 아이\t👦👩\u200D👩\u200D👦👩\u200D👩\u200D👦\u200D👦👩\u200D👦👩\u200D👦\u200D👦👩\u200D👧\u200D👦\n남자 엘프\t🧝\u200D♂\uFE0F\n남자 역도 선수\t🏋\uFE0F\u200D♂\uFE0F\n남자 요리사\t👨\u200D🍳\n\
남자 요정\t🧚\u200D♂\uFE0F\n남자 우주비행사\t👨\u200D🚀\n남자 의료인\t👨\u200D⚕\uFE0F\n남자 인어\t🧜\u200D♂\uFE0F🧜\n남자 정비공\t👨\u200D🔧\n남자 좀비\t🧟\u200D♂\uFE0F\n남자 지니\t🧞\u200D♂\uFE0F\n남자 탐정\t🕵\uFE0F\u200D♂\uFE0F\n남자 \
판사\t👨\u200D⚖\uFE0F\n남자 헤어컷\t💇\u200D♂\uFE0F\n남자 화가\t👨\u200D🎨\n남자 화장실\t🚹\uFE0F\n남자 회사원\t👨\u200D💼\n남자 히어로\t🦸\u200D♂\uFE0F\n남자: 곱슬머리\t👨\u200D🦱\n남자: 대머리\t👨\u200D🦲\n남자: 백발\t👨\u200D🦳\n\
남자: 빨간 머리\t👨\u200D🦰\n남자용\t🚹\uFE0F\n남자친구\t👨👨\u200D🦰👨\u200D🦱👨\u200D🦳👨\u200D🦲\n남쪽\t⬇\uFE0F\n남학생\t👨\u200D🎓\n납골 단지\t⚱\uFE0F\n납작한\t🥘\n납작한 냄비\t🥘\n낫고 있는 하트\t❤\uFE0F\u200D🩹\n\
낮\t🌞\n낮은 밝기\t🔅\n낮잠\t😴😫🛌\n내기\t👌💰\uFE0F\n내니\t👩\u200D🍼🧑\u200D🍼\n내려가는\t📉\n내려가는 그래프\t📉\n내려간\t📪\uFE0F\n내려진\t📭\uFE0F\n내리기 버튼\t🔽\n내리는 눈 없이 눈사람\t⛄\uFE0F\n\
내린 엄지\t👎\uFE0F\n내민 두 손\t🤲\n내부\t💠\n내성적\t🫥\n내쉬기\t🫁\n내쉼\t😮\u200D💨\n냄비\t🫕🫖\n냄새\t💩👃\n냄새가 고약한\t🦨\n냄새가 지독한\t💩\n냄새나는\t🦨\n냐옹이\t🐈\uFE0F\n냠냠\t😋\n\
너\t🫵\n너구리\t🦝\n너무 많이 먹은\t🫃🫄\n너무 비싼\t🫰\n너무 슬프지 않니\t🥺\n너무 웃겨서 눈물\t😂\n너무 웃기는\t😂\n너클\t👊\n너트\t🔩\n넙죽\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n넛츠\t🥜\n네\t🫡🆗\n\
네 시\t🕓\uFE0F\n네 시 반\t🕟\uFE0F\n네모 안에 씨엘\t🆑\n네비게이션\t🧭\n네스트\t🪹\n네스팅 인형\t🪆\n네시 반\t🕟\uFE0F\n네일 아트\t💅\n네일 케어\t💅\n네잎클로버\t🍀\n네트\t🥅\n네트워크\t🛜\n넥타이\t👔\n\
노\t🚣🚣\u200D♂\uFE0F🚣\u200D♀\uFE0F\n노 젓기\t🚣🚣\u200D♂\uFE0F\n노 젓는 보트\t🚣🚣\u200D♂\uFE0F\n노굿\t🆖\n노굿 신호\t🆖\n노끈\t🪢\n노동\t👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F\n노동자\t👨\u200D🏭👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F\n노란 택시\t🚕🚖\n\
노란 하트\t💛\n노란색\t💛🔰🟡🟨\n노란색 사각형\t🟨\n노란색 원\t🟡\n노란색 초록색 이파리 모양\t🔰\n노란색 하트\t💛\n노래\t🧑\u200D🎤👨\u200D🎤👩\u200D🎤🎤\n노래 음표\t🎶\n노래방\t🎤\n노새\t🫏\n\
노을\t🌆🌇\n노인\t🧓👴👵\n노젓기\t🚣\u200D♀\uFE0F\n노젓는 남자\t🚣\u200D♂\uFE0F\n노젓는 배\t🚣\u200D♀\uFE0F\n노젓는 사람\t🚣\n노젓는 여자\t🚣\u200D♀\uFE0F\n노트\t📒📔📓📝🗒\uFE0F📋\uFE0F\n노트북\t💻\uFE0F\n노후\t🏚\uFE0F\n\
녹는\t🫠\n녹다\t🫠🫕\n녹색\t🟢🟩\n녹색 사각형\t🟩\n녹색 원\t🟢\n녹색 채소\t🥬\n녹색 책\t📗\n녹색 하트\t💚\n녹아 내리는 얼굴\t🫠\n녹아내리는\t🫠\n녹음\t⏺\uFE0F\n녹음 버튼\t⏺\uFE0F\n녹음/녹화\t⏺\uFE0F\n\
녹음/녹화 버튼\t⏺\uFE0F\n녹화\t⏺\uFE0F\n녹화 버튼\t⏺\uFE0F\n놀기\t🛝🎴\n놀라움\t😲\n놀란\t😯\n놀란 얼굴\t😲\n놀람\t🫢😟😮😦😧🙀🎁\n놀림\t😉\n놀이\t🛝\n놀이공원\t🎠🛝🎡🎢\n놀이터\t🛝\n놀잇감\t🧸\n\
농구\t🏀⛹\uFE0F⛹\uFE0F\u200D♂\uFE0F⛹\uFE0F\u200D♀\uFE0F\n농구 링\t🏀\n농구공\t⛹\uFE0F⛹\uFE0F\u200D♂\uFE0F⛹\uFE0F\u200D♀\uFE0F🏀\n농구선수\t⛹\uFE0F⛹\uFE0F\u200D♂\uFE0F⛹\uFE0F\u200D♀\uFE0F\n농담\t😜😏\n농부\t🧑\u200D🌾👨\u200D🌾👩\u200D🌾\n농사꾼\t🧑\u200D🌾👨\u200D🌾👩\u200D🌾\n\
농작물\t🌽\n농장\t🐴🐮🐂🐄🐷🐖🐽🐑\n농장 주인\t🧑\u200D🌾👨\u200D🌾👩\u200D🌾\n농장주인\t👩\u200D🌾\n높게\t🔊\n높은 밝기\t🔆\n높은음자리\t🎼\n높은음자리표\t🎼\n뇌\t🧠\n뇌룡\t🦕\n뇌우\t⛈\uFE0F\n\
누가 알겠어\t🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n눈\t👁\uFE0F😄😁😊🤪😝🙄😻\n눈 감고 미소\t😆\n눈 감고 뽀뽀하는 고양이\t😽\n눈 감고 웃는 얼굴\t😆\n눈 굴리기\t🙄\n눈 덮인 산\t🏔\uFE0F\n눈 하나\t👁\uFE0F\n눈 한개\t👁\uFE0F\n\
눈구름\t🌨\uFE0F\n눈물\t😂🥲😢😭😹😿💧\n눈물 흘리는 고양이\t😿\n눈물 흘리며 웃는 얼굴\t🥲\n눈물나게 웃긴\t🤣\n눈물을 참는 얼굴\t🥹\n눈부시는\t🌟\n눈부신\t😎🌞\n눈사람\t☃\uFE0F⛄\uFE0F\n눈송이\t❄\uFE0F\n\
눈썰매\t🛷\n눈썹\t😏🥸\n눈썹을 치켜올린 얼굴\t🤨\n눈알\t🙄\n눈웃음\t😁😊\n눈웃음 지으며 웃는 얼굴\t😊\n눈웃음 지으며 입 벌리고 웃는 얼굴\t😆\n눈웃음 지으며 활짝 웃는 얼굴\t😄\n눈웃음 \
짓는 얼굴\t😆\n눈웃음 짓는 웃는 얼굴\t😁\n눈웃음짓는\t😆\n눈웃음짓는 얼굴\t😆\n눈을 가리고 있는 원숭이\t🙈\n눈을 감고 메롱하는 얼굴\t😝\n눈을 감고 혀를 내민 얼굴\t😝\n눈을 감은 채로 키스하는 \
얼굴\t😚\n눈을 굴리고 있는 얼굴\t🙄\n눈을 뜨고 손으로 입을 가린 얼굴\t🫢\n눈을 반짝이는\t👧\n눈을 크게 뜨고 웃는 얼굴\t😃\n눈을 크게 뜬 얼굴\t😳\n눈이 부신\t💍\n뉴\t🆕\n뉴 버튼\t🆕\n뉴 \
신호\t🆕\n뉴문\t🌑🌚\n뉴스\t📰🗞\uFE0F\n뉴욕\t🗽\n뉴칼레도니아\t🇳🇨\n느낌\t😍😓😫😤😡😠❕\uFE0F\n느낌표\t❣\uFE0F‼\uFE0F⁉\uFE0F❕\uFE0F❗\uFE0F\n느낌표와 물음표\t⁉\uFE0F\n느린\t🦥\n늑대\t🐺\n늑대 얼굴\t🐺\n\
늙은\t👴👵\n늦은\t⏰\uFE0F\n니트\t🧶\n닌자\t🥷\n다가오는\t🚍\uFE0F🚘\uFE0F\n다가오는 경찰차\t🚔\uFE0F\n다가오는 택시\t🚖\n다나바타 나무\t🎋\n다듬기\t💅\n다람쥐\t🐿\uFE0F\n다르마\t☸\uFE0F\n다리\t🦵🍗🌉\n다리 \
꼬기\t🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F\n다리 한쪽\t🦵\n다비드\t✡\uFE0F\n다비드별\t✡\uFE0F\n다섯\t✋\uFE0F\n다섯 시\t🕔\uFE0F\n다섯 시 반\t🕠\uFE0F\n다운 버튼\t🔽\n다윗\t✡\uFE0F\n다윗의 별\t✡\uFE0F\n다음 장면\t⏭\uFE0F\n다음 트랙\t⏭\uFE0F\n\
다음 트랙 버튼\t⏭\uFE0F\n다이너마이트\t🧨\n다이빙\t🦪🤿🥽\n다이빙 마스크\t🤿\n다이아몬드\t♦\uFE0F💍💎💠\n다이아몬드 모양\t💠\n다이아몬드 무늬\t♦\uFE0F\n다이어트\t🍎\n다채로운\t🎨\n다치다\t🩼\n\
다친\t🩼\n다침\t🩼\n다트\t🎯\n다함께 춤춰요\t💃\n단 음식을 좋아함\t🍫🍬\n단검\t🗡\uFE0F\n단계\t🪜\n단단한\t🪨\n단도\t🗡\uFE0F\n단봉 낙타\t🐪\n단서\t🗝\uFE0F\n단안경을 쓴 얼굴\t🧐\n단지\t🍯🏺⚱\uFE0F\n\
단짝\t👯👯\u200D♀\uFE0F\n단풍잎\t🍁🍂\n단화\t🥿\n닫힌\t📫\uFE0F\n달\t🌑🌒🌓🌔🌕\uFE0F🌖🌗🌘\n달 월\t🈷\uFE0F\n달가닥 소리\t🪇\n달걀\t🥚\n달과 다리\t🌉\n달님\t🌚🌛🌜\uFE0F🌝\n달러\t💵💰\uFE0F🪙💸\n달러화\t💵💲\n\
달려나감\t💨\n달력\t📅📆🗓\uFE0F\n달리기\t💨🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F👟\n달맞이\t🎑\n달맞이 행사\t🎑\n달아오른 얼굴\t😳\n달위에 얼굴\t🌚\n달콤\t😛😰🍦🍨🍩🍪🎂🍰\n달콤한\t🍠\n달팽이\t🐌\n\
달팽이 껍질\t🐚\n달팽이집\t🐚\n닭\t🐔\n닭고기\t🍗\n닭다리\t🍗\n담배\t😮\u200D💨🚬🚭\uFE0F\n담벼락\t🧱\n답\t🟰\n당고\t🍡\n당구\t🎱\n당구공\t🎱\n당근\t🥕👌👍\uFE0F\n당나귀\t🫏\n당신\t🫵\n당혹한 \
얼굴\t😖\n당혹함\t😖\n당황\t🫢🫣🥹💦🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F🧂\n당황스러워\t😳\n당황한\t🫠\n당황한 얼굴\t😖\n닻\t⚓\uFE0F🔱\n닿다\t🫱\n대\t🆚\n대거\t🗡\uFE0F\n대관람차\t🎡\n대기\t⏰\uFE0F\n대나무\t🐼🎍\n\
대단한\t👏\n대단해\t😛👏\n대마법사\t🧙🧙\u200D♂\uFE0F🧙\u200D♀\uFE0F\n대만\t🧋\n대머리\t👨\u200D🦲👩\u200D🦲🧑\u200D🦲👴\n대문자\t🔠\n대문자 입력\t🔠\n대성통곡\t😭\n대시\t〰\uFE0F\n대양\t🪸\n대항\t🆚\n대화\t💬\n\
대화창\t💬\n댄서\t💃🕺👯👯\u200D♂\uFE0F👯\u200D♀\uFE0F\n댄스\t💃🕺🪩🪇\n댄싱\t💃🕺\n댐\t🦫\n더블\t👯👯\u200D♀\uFE0F⏫\uFE0F⏬\uFE0F⏸\uFE0F➿\uFE0F\n더블유씨\t🚾\n더운\t🫠🥵🪭\n더운 얼굴\t🥵\n더움\t☀\uFE0F\n더워 죽는\t🥵\n\
더위 먹은\t🥵\n더하기\t➕\uFE0F\n더하기 표시\t➕\uFE0F\n덕\t🪯\n던지기\t🤾🤾\u200D♀\uFE0F\n덤덤한 얼굴\t😐\uFE0F\n덤플링\t🥟\n덫\t🪤\n데굴데굴\t🤣\n데님\t👖\n데드리프트\t🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F\n데모\t🪧\n데스크 \
안내원\t💁\n데스크벨\t🛎\uFE0F\n데스크톱\t🖥\uFE0F\n데스크톱 컴퓨터\t🖥\uFE0F\n데이 스파\t🧖🧖\u200D♂\uFE0F🧖\u200D♀\uFE0F\n데이터\t📈📉📊\n데이트\t😗😚😙💘👭👫👬💏\n데자부\t🔄\n도교\t☯\uFE0F\n도구\t🔪🏺⚓\uFE0F🔥🔮🔍\uFE0F🔎🔦\n\
도깨비\t👹👺\n도깨비 가면\t👹\n도깨비 얼굴\t👹\n도끼\t🪓\n도넛\t🍩\n도도새\t🦤\n도로\t🛣\uFE0F\n도마뱀\t🦎\n도박\t🎰🎴\n도보\t🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F\n도복\t🥋\n도서\t📕\n도서관\t📖📗📘📙📚\uFE0F\n\
도시\t🏙\uFE0F🌆\n도시 야경\t🌆\n도시 전경\t🏙\uFE0F\n도시락\t🍱\n도시에 해가 짐\t🌇\n도어\t🚪\n도와드릴게요\t🙋\n도움\t💁⛑\uFE0F🩼\n도착\t🚆🚈🛬🛄\n도착하는 중\t🛬\n도쿄\t🗼\n도쿄 타워\t🗼\n\
독감\t🤧\n독감 주사\t💉\n독버섯\t🍄\n독서\t📖📗📙📚\uFE0F\n독수리\t🦅\n독일\t🍺\n돈\t🤑👌🫰🧧💎🪙💴💵\n돈 날림\t💸\n돈 모양의 입이 있는 얼굴\t🤑\n돈 봉투\t🧧\n돈가방\t💰\uFE0F\n돈주머니\t💰\uFE0F\n\
돋보기\t🔎\n돌\t👊🪨🥌\n돌고래\t🐬\n돌돌 말린 신문\t🗞\uFE0F\n돌아다니기\t🚶🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F\n동그라미\t⏺\uFE0F⭕\uFE0FⓂ\uFE0F🟠🟡🟢🟣⚫\uFE0F\n동그라미 c\t©\uFE0F\n동그라미 r\t®\uFE0F\n동그랗게 말린 고리\t➰\uFE0F\n\
동등\t🟰\n동메달\t🥉\n동물\t😺😸😹😻😼😽🙀😿\n동물 발자국\t🐾\n동물원\t🐅🐆🐃🐏🐊\n동상\t🥶🗽🗿\n동성 연인\t👭👬\n동성 커플\t👭👬\n동영상\t📷\uFE0F\n동영상 촬영\t📹\uFE0F\n동의\t💯👊\n\
동작\t🙅\n동전\t🪙👛\n동쪽\t➡\uFE0F\n동화\t😇😈👿💀👹👺👻👽\uFE0F\n돛단배\t⛵\uFE0F\n돼지\t🐖🐷🐗\n돼지 얼굴\t🐷\n돼지고기\t🐷🐖🥓\n돼지띠\t🐷\n돼지코\t🐽\n됐어\t😒\n되감기\t🔄⏪\uFE0F\n되감기 \
버튼\t⏪\uFE0F\n되돌리기 버튼\t◀\uFE0F\n두 개\t⏩\uFE0F⏪\uFE0F\n두 개의 고리\t➿\uFE0F\n두 개의 구부러진 고리\t➿\uFE0F\n두 개의 느낌표\t‼\uFE0F\n두 개의 루프\t➿\uFE0F\n두 남자\t👯\u200D♂\uFE0F\n두 손 모아 기도하는 사람\t🙏\n\
두 손 펼치기\t👐\n두 손을 든 사람\t🙌\n두 시\t🕑\uFE0F\n두 시 반\t🕝\uFE0F\n두개\t🤲\n두근거리는\t💓\n두근거리는 마음\t💓\n두근거리는 하트\t💓\n두근거림\t💖\n두근두근\t💓\n두꺼운 더하기 표시\t➕\uFE0F\n\
두려운\t😱\n두려움\t😨\n두려워하는\t😨\n두려워하는 얼굴\t😨\n두루마리\t🧻📜\n두통\t😣💆💆\u200D♂\uFE0F💆\u200D♀\uFE0F\n둘다\t☯\uFE0F\n둥근 머리 압정\t📍\n둥근 머리 핀\t📍\n둥지\t🪹🪺\n뒤로\t🔙\n뒤집힘\t🙃\n\
뒷문\t🚪\n드라이버\t🪛\n드라큘라\t🧛🧛\u200D♂\uFE0F🧛\u200D♀\uFE0F\n드래곤\t🐲🐉\n드럼\t🥁🛢\uFE0F🪘\n드레스\t👗🥻👛👜👝👠\n드리블\t⛹\uFE0F⛹\uFE0F\u200D♂\uFE0F⛹\uFE0F\u200D♀\uFE0F\n드링크\t🍹\n득점\t💯\n듣기\t🙉👂\uFE0F\n\
들다\t🫴\n들소\t🦬\n들어보이기\t🤚\n들어오지 마시오\t⛔\uFE0F🚫\n들이마시기\t🫁\n들통\t🪣\n등\t🎃🏮\n등록상표\t®\uFE0F\n등반\t🧗🧗\u200D♂\uFE0F🧗\u200D♀\uFE0F\n등산\t🧗🧗\u200D♂\uFE0F🧗\u200D♀\uFE0F🥾\n등산가\t🧗🧗\u200D♂\uFE0F🧗\u200D♀\uFE0F\n\
등산화\t🥾\n등호 기호\t🟰\n디바\t💁💁\u200D♀\uFE0F\n디비디\t📀💿\uFE0F\n디스켓\t💾\n디스코\t🪩\n디스크\t🥏💽💾💿\uFE0F\n디야\t🪔\n디오니소스\t🍇\n디저트\t🍡🍦🍨🍩🎂🍰🧁🍬\n디플로도쿠스\t🦕\n\
따가워\t🪼\n따뜻하게 두른\t🧣\n따뜻하게 입은\t🧥\n따봉\t👍\uFE0F\n딱딱\t🫰\n딱정벌레\t🪲🐞\n딸\t👧\n딸기\t🍓\n딸들\t👭\n땀\t💦😅💧\n땀 흘리는\t🥵\n땀 흘리며 불안해하는 얼굴\t😰\n땀 흘리며 \
웃는 얼굴\t😅\n땀흘리는\t😓\n땅에 꽂힌 파라솔\t⛱\uFE0F\n땅콩\t🥜\n떠먹는 아이스크림\t🍨\n떡\t🍡\n떡꼬치\t🍡\n떨고 있음\t🫨\n떨리는 마음\t💓\n떨림\t🪇\n떨어뜨리다\t🫳\n떨어지는\t🍂🌠\n떼\t🦬\n\
떼까마귀\t🐦\u200D⬛\n뗏목\t🚣🚣\u200D♂\uFE0F\n똑똑\t👋\n똥\t💩🪠\n똥덩어리\t💩\n똥무더기\t💩\n뚜껑 열린 머리\t🤯\n뚫어뻥\t🪠\n뛰기\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F\n뛰는 남자\t🏃\u200D♂\uFE0F\n뛰는 사람\t🏃\n뛰는 \
여자\t🏃\u200D♀\uFE0F\n뜨개질\t🧵🧶\n뜨거운\t🫠🔥💣\uFE0F\n뜨거운 음료\t☕\uFE0F\n뜨거움\t☕\uFE0F♨\uFE0F\n뜯어진 달력\t📆\n띠용\t💫\n라디오\t📻\uFE0F🔘\n라디오 버튼\t🔘\n라마\t🦙\n라마단\t🌙☪\uFE0F\n라면\t🍜\n\
라바쉬\t🫓\n라벤더\t🪻\n라벨\t🏷\uFE0F\n라우터\t🛜\n라이드\t🚲\uFE0F\n라이딩\t🚴🚴\u200D♂\uFE0F🚴\u200D♀\uFE0F🚵🚵\u200D♂\uFE0F\n라이베리아\t🇱🇷\n라이센스\t🪪\n라일락\t🪻\n라지 블루 마름모\t🔷\n라지 오렌지 \
마름모\t🔶\n라켓\t🎾🏸\n라쿤\t🦝\n라크로스\t🥍\n라틴\t🔡🔤\n라틴 십자가\t✝\uFE0F\n라틴어 알파벳\t🔤\n라틴어 알파벳 입력\t🔤\n락\t👨\u200D🎤👩\u200D🎤🔒\uFE0F🔓\uFE0F\n락 음악\t🤘\n락스타\t👨\u200D🎤👩\u200D🎤\n\
랍스터\t🦞\n랜덤 재생\t🔀\n랜딩 중\t🛬\n램프\t🪔🛋\uFE0F\n램프 문지르기\t🧞🧞\u200D♂\uFE0F🧞\u200D♀\uFE0F\n랩\t🌯\n랩탑\t💻\uFE0F\n러닝\t🎽👟\n러닝 셔츠\t🎽\n러닝화\t👟\n러브\t🫶\n러브 호텔\t🏩\n러브레터\t💌\n\
러시아\t🪆\n럭비\t🏉\n럭비공\t🏉\n럭셔리\t🧖🧖\u200D♂\uFE0F🧖\u200D♀\uFE0F🚤\n런닝\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F\n런던\t💂💂\u200D♂\uFE0F💂\u200D♀\uFE0F\n레드\t🔺\n레드 서클\t🔴\n레몬\t🍋\n레벨\t🎚\uFE0F\n레벨 슬라이더\t🎚\uFE0F\n\
레스토랑\t🍞🍳🍝🍢🍥🍦🍧🍨\n레슬러\t🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n레슬링\t🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n레슬링 선수\t🤼\n레슬링하는\t🤼🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n레슬링하는 남자\t🤼\u200D♂\uFE0F\n레슬링하는 \
두 남자\t🤼\u200D♂\uFE0F\n레슬링하는 두 여자\t🤼\u200D♀\uFE0F\n레슬링하는 사람\t🤼\n레슬링하는 여자\t🤼\u200D♀\uFE0F\n레오\t🦁\n레오파드\t🐆\n레이스\t🐎\n레이싱\t🏇🐎🏎\uFE0F🏍\uFE0F🏁\n레이싱카\t🏎\uFE0F\n레인보우\t🌈\n\
레일\t🚃\n레즈비언\t🌈🏳\uFE0F\u200D🌈\n레크리에이션\t🚙\n렌치\t🔧🛠\uFE0F\n로맨스\t💌💘💙💋💏👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨👩\u200D❤\uFE0F\u200D💋\u200D👩\n로맨틱\t😍😘💚\n로봇\t🤖\n로봇 얼굴\t🤖\n\
로션\t🧴\n로션통\t🧴\n로열\t🫅🤴\n로열티\t🫅\n로제트\t🏵\uFE0F\n로케트\t🚀\n로켓\t🚀🧑\u200D🚀👨\u200D🚀👩\u200D🚀\n로플콥터\t🚁\n록\t🧑\u200D🎤\n록스타\t🧑\u200D🎤\n롤러\t🎢🛼\n롤러스케이트\t🛼\n롤러코스터\t🎢\n\
롤리팝\t🍭\n루어\t🪤\n루프\t➰\uFE0F\n루핀\t🪻\n룩셈부르크\t🇱🇺\n리듬\t🪘\n리모델링\t👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F\n리본\t🎀💝🎗\uFE0F\n리본 달린 하트\t💝\n리볼버\t🔫\n리스닝\t👂\uFE0F\n리코더\t🪈\n리톱스\t🗿\n\
리투아니아\t🇱🇹\n리프트\t🫴\n리히텐슈타인\t🇱🇮\n릴랙스\t🤌\n립스틱\t💄👄🫦\n링\t🤼💍\n링크\t🔗\n링크 표시\t🔗\n마그넷\t🧲\n마녀\t🧙🧙\u200D♀\uFE0F🪄🧹\n마늘\t🧄\n마다가스카르\t🇲🇬\n\
마라카스\t🪇\n마라토너\t🏃\n마라톤\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F\n마라톤 선수\t🏃\n마르티니크\t🇲🇶\n마른\t🚱\n마름모\t🔶🔷🔸🔹💠\n마름모꼴\t💠\n마리아\t🪬\n마법\t🧙🧙\u200D♂\uFE0F🧙\u200D♀\uFE0F🧝🧝\u200D♂\uFE0F🧝\u200D♀\uFE0F\n\
마법사\t🧙🧙\u200D♂\uFE0F🧙\u200D♀\uFE0F🪄\n마사지\t💆💆\u200D♂\uFE0F💆\u200D♀\uFE0F\n마사지 받는 남자\t💆\u200D♂\uFE0F\n마사지 받는 사람\t💆\n마사지 받는 여자\t💆\u200D♀\uFE0F\n마사지를 받는 사람\t💆\n마술\t✨\uFE0F🔮🪄🎩\n\
마술 지팡이\t🪄\n마술사\t🧙🧙\u200D♂\uFE0F🧙\u200D♀\uFE0F🪄🎩\n마술사 모자\t🎩\n마스크\t😷🎭\uFE0F\n마스크 낀 얼굴\t😷\n마시는\t🍼\n마시지 마시오\t🚱\n마실 수 없는\t🚱\n마실 수 없는 물\t🚱\n마우스\t🐁🖱\uFE0F🖲\uFE0F\n\
마음\t❤\uFE0F\u200D🔥❤\uFE0F\n마음이 머무는 곳\t🏠\uFE0F🏡\n마이너스\t➖\uFE0F\n마이크\t🎤🧑\u200D🎤👨\u200D🎤👩\u200D🎤🎙\uFE0F\n마이크로폰\t🎙\uFE0F\n마작\t🀄\uFE0F\n마작 기호\t🀄\uFE0F\n마작 빨간 용\t🀄\uFE0F\n마장마술\t🐴\n\
마카오(중국\t🇲🇴\n마커\t📑\n마크\t🔖\n마테차\t🧉\n마트료시카\t🪆\n마티니\t🍸\uFE0F\n막대\t📊🩼📶\n막대 그래프\t📊\n막대 사탕\t🍭\n막대그래프\t📊\n만\t🈵\n만년필\t🖋\uFE0F\n만두\t🥟\n만들다\t📲\n\
만세\t🙌\n만세 하고 있는 사람\t🙌\n만월\t🌕\uFE0F\n만점\t💯\n만족\t😆😊\n만티야\t🧕\n만화\t💩💥💦💨💬💭💤💧\n말\t🐎💬🗨\uFE0F🏇🐴\n말 얼굴\t🐴\n말과 기수\t🏇\n말굽 자석\t🧲\n말도 안돼\t😳\n\
말띠\t🐴\n말라리아\t🦟\n말레이시아\t🇲🇾\n말린\t📃🗞\uFE0F\n말이 없는\t😶\n말풍선\t💬👁\uFE0F\u200D🗨\uFE0F🗨\uFE0F🗯\uFE0F\n말풍선 속 눈\t👁\uFE0F\u200D🗨\uFE0F\n말하고 있는 옆얼굴\t🗣\uFE0F\n말하는\t🗣\uFE0F\n말하는 새\t🦜\n\
말하다\t🙊\n말하지 마\t🤐\n말함\t🗣\uFE0F\n말해 줘\t🫴\n맑은 공기\t🪟\n맑음\t☀\uFE0F\n맘모스\t🦣\n맙소사\t😝😮😯🙀🙈👀🙆🙆\u200D♂\uFE0F\n맛\t😝🧅🧂\n맛이 간\t🥴\n맛있는 음식을 음미하는 얼굴\t😋\n\
맛있어\t😋\n맛있어하는\t😋\n맛있어하는 얼굴\t😋\n맛있음\t🍴\n망고\t🥭\n망연자실한\t😯\n망원경\t🔭\n망치\t🔨⛏\uFE0F⚒\uFE0F🛠\uFE0F\n망치와 곡괭이\t⚒\uFE0F\n망치와 렌치\t🛠\uFE0F\n맞음\t🉑\n매~\t🐑\n매끈\t💆\n\
매니저\t🧑\u200D💼👨\u200D💼👩\u200D💼\n매니큐어\t💅\n매달린 케이블카\t🚟\n매드 맨\t🍸\uFE0F\n매듭\t🪢\n매력적인\t💁💁\u200D♂\uFE0F💁\u200D♀\uFE0F\n매료됨\t🫣\n매머드\t🦣\n매운\t🌶\uFE0F\n매직\t✨\uFE0F\n맥박\t💗💓🫀\n\
맥주\t🍻🫚🍺\n맥주잔\t🍺🍻\n맥주컵\t🍺\n맨 위 화살표\t🔝\n맨발\t👣\n맹공격\t👊\n머니\t🫰\n머리\t🗣\uFE0F\n머리 깎기\t💇\n머리 넘기기\t💁\n머리 빗\t🪮\n머리 손질\t💇\n머리 스카프\t🧕\n머리 \
정돈\t💇\n머리 폭발\t🤯\n머리가 빠지는\t👴\n머리가 좋은\t🧠\n머리아픈\t😣\n머리에 붕대를 감은 얼굴\t🤕\n머리에 뿔이 달린 웃는 얼굴\t😈\n머리에 뿔이 달린 화난 얼굴\t👿\n머리에 스카프를 \
두른 여자\t🧕\n머리카락\t💇\n머리카락 자르는 남자\t💇\u200D♂\uFE0F\n머리카락 자르는 여자\t💇\u200D♀\uFE0F\n머리카락 자름\t💇\n머리카락으로\t💁\n머리카락으로 장난치는\t💁\n머리카락을\t💇\n머리카락을 \
자르는 사람\t💇\n먹기\t🥄\n먹다\t🍴\n먹먹한\t😯\n멀미\t🤮\n멀티태스크\t🤹🤹\u200D♂\uFE0F\n멀티태스킹\t🤹🤹\u200D♂\uFE0F\n멈춤\t🛑\n멈춤 표시\t🛑\n멋부리는\t😏\n멋진\t💁💁\u200D♂\uFE0F💁\u200D♀\uFE0F\n멋짐\t😎\n\
멍\t😶\u200D🌫\uFE0F\n멍멍이\t🐕\uFE0F🐩\n멍청한 얼굴\t😶\u200D🌫\uFE0F\n멍함\t😶\u200D🌫\uFE0F\n메가폰\t📣📢\n메노라\t🕎\n메달\t🎖\uFE0F🏅🥇🥈🥉\n메디컬\t🏥\n메뚜기\t🦗\n메뚜기류\t🦗\n메롱\t👅\n메롱하는 얼굴\t😛\n\
메리 크리스마스\t🧑\u200D🎄\n메모\t📝\n메모장\t📝\n메모지\t📝\n메스꺼운\t🤢\n메시\t⚽\uFE0F\n메시지\t💬\n메신저\t⚡\uFE0F⛎\uFE0F\n메이크업\t💅🪞\n메이플\t🍁\n메일 수신\t📥\uFE0F\n메일 전송\t📤\uFE0F\n메트로\t🚇\uFE0F\n\
멕시칸\t🌮🌯🫔\n멕시코\t🪅\n멕시코 요리\t🌮🌯\n멜론\t🍈\n멧돼지\t🐗\n면\t🍜🍝\n면도\t💈🪒\n면도기\t🪒\n면도칼\t🪒\n면바지\t👖\n면사포\t👰👰\u200D♂\uFE0F👰\u200D♀\uFE0F\n면사포를 쓴 남자\t👰\u200D♂\uFE0F\n\
면사포를 쓴 사람\t👰\n면사포를 쓴 신부\t👰\n면사포를 쓴 여자\t👰\u200D♀\uFE0F\n멸종\t🦣🦤\n명상\t🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F\n명절\t🥮\n명중\t🎯\n명찰\t📛\n명함\t📇\n모기\t🦟\n모노레일\t🚝🚈\n모니터\t🖥\uFE0F\n\
모두\t👫👬\n모두 아닌\t☯\uFE0F\n모드\t📳\n모래\t⌛\uFE0F⏳\uFE0F\n모래가 떨어지는 모래시계\t⏳\uFE0F\n모래시계\t⌛\uFE0F⏳\uFE0F\n모르겠어\t😕\n모르겠음\t🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n모르타르\t🧱\n모리셔스\t🦤\n모바일\t📲📳\n\
모바일폰\t📱📲📵📴\n모범생\t🤓\n모범생 얼굴\t🤓\n모스크\t🕌\n모아이\t🗿\n모아이상\t🗿\n모유\t🤱\n모유 수유\t🤱\n모이스처라이저\t🧴\n모자\t🤠🥳👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F👲🧑\u200D🎄👒\n모터\t🛵\n\
모터보트\t🛥\uFE0F\n모터사이클\t🏍\uFE0F\n모텔\t🏩\n목격자\t👁\uFE0F\u200D🗨\uFE0F\n목공 톱\t🪚\n목관악기\t🪈\n목도리\t🧣\n목마\t🎠\n목발\t🩼\n목수\t🪚\n목욕\t🧖🧖\u200D♂\uFE0F🧖\u200D♀\uFE0F🛀🛁🧼\n목욕탕\t♨\uFE0F\n\
목욕하는 사람\t🛀\n목재\t🪵🪚\n목표\t🎯\n몬스터\t☠\uFE0F💩👹👺👽\uFE0F👾🤖🧌\n몬테네그로\t🇲🇪\n몬트세라트\t🇲🇸\n몰라\t😕🫴🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n몰래 보는\t🫣\n몰래 하기\t🥷\n몸\t💀💪👂\uFE0F👃👀👁\uFE0F👅👄\n\
몸조심하세요\t🤧\n못난 아기 오리\t🦢\n못마땅한\t🤨\n몽상\t💭\n뫼비우스\t♾\uFE0F\n묘기\t🤹🤹\u200D♂\uFE0F\n묘비\t🪦\n묘석\t🪦\n묘지\t🪦\n무거운\t🪨\n무공 훈장\t🎖\uFE0F\n무관심\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n\
무궁화\t🌺\n무기\t🔪🏺🔫🗡\uFE0F⚔\uFE0F🪃🏹🛡\uFE0F\n무늬\t⬛\uFE0F⬜\uFE0F◼\uFE0F◻\uFE0F◾\uFE0F◽\uFE0F▪\uFE0F▫\uFE0F\n무당벌레\t🐞\n무덤\t🪦\n무릎\t🦵\n무릎을 꿇은\t🧎🧎\u200D♂\uFE0F🧎\u200D♀\uFE0F\n무릎을 꿇은 남자\t🧎\u200D♂\uFE0F\n\
무릎을 꿇은 사람\t🧎\n무릎을 꿇은 여자\t🧎\u200D♀\uFE0F\n무리\t🪿\n무비\t📽\uFE0F\n무서운\t🫣😦😧😱👹🙈\n무선\t🛜\n무술\t🥋\n무스\t🫎\n무슨 상관이야\t🤷\n무슬림\t👳👳\u200D♂\uFE0F👳\u200D♀\uFE0F🕌🕋☪\uFE0F\n\
무시\t🤷\n무식\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n무신론자\t⚛\uFE0F\n무아\t💗\n무엇이든\t🙄🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n무음\t🔇\n무지\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n무지개\t🌈🏳\uFE0F\u200D🌈\n무지개 깃발\t🏳\uFE0F\u200D🌈\n무척추동물\t🪼\n\
무표정한\t😐\uFE0F😑\n무표정한 얼굴\t😑\n무한\t♾\uFE0F\n묵\t✊\uFE0F\n묵주\t📿\n묵주 목걸이\t📿\n문\t🚪\n문서\t📜📃📄🪪\n문어\t🐙\n문자\t💬🔡🔤\n문장\t⚜\uFE0F\n문장 부포\t❗\uFE0F\n문장 부호\t❣\uFE0F‼\uFE0F⁉\uFE0F❓\uFE0F❔\uFE0F❕\uFE0F〰\uFE0F\n\
물\t💦🫗🥤🚿🚰🚱♒\uFE0F\n물 뿜는 고래\t🐳\n물 속\t🫧\n물개\t🦭\n물결\t🌊〰\uFE0F\n물결 모양 대시\t〰\uFE0F\n물결모양\t〰\uFE0F\n물결표\t〰\uFE0F\n물결표시\t🌫\uFE0F\n물고기\t🐟\uFE0F🐠🐡🦈🎣♓\uFE0F\n물고기 깃발\t🎏\n\
물고기 모양 깃발\t🎏\n물고기 사냥\t🦦\n물고기 장식\t🎏\n물고기자리\t♓\uFE0F🐟\uFE0F\n물기\t🦟\n물러나\t🫳\n물리학자\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬\n물방울\t💧☔\uFE0F\n물병\t♒\uFE0F\n물병자리\t♒\uFE0F🏺\n물소\t🐃🦬\n\
물안경\t🥽\n물에 둥둥\t🫧\n물음\t❓\uFE0F❔\uFE0F\n물음표\t⁉\uFE0F❓\uFE0F❔\uFE0F\n물총\t🔫\n뭉치\t🍙\n뭉크\t😱\n뭐\t😳😦🤌\n뭐든지\t😑💁\n뭐라구\t😲\n미국\t🏈\n미국 달러\t💲\n미국 돈\t💵💲\n미국 화폐\t💵💲\n\
미국이 보이는 지구\t🌎\uFE0F\n미끄러지다\t🛝\n미끄럼틀\t🛝\n미끼\t🪤\n미니 디스크\t💽\n미니버스\t🚐\n미대륙\t🌎\uFE0F\n미대륙이 보이는 지구\t🌎\uFE0F\n미디어\t📝\n미디엄\t🔉\n미디엄-스몰\t◾\uFE0F◽\uFE0F\n\
미러볼\t🪩\n미로\t🌽\n미리암\t🪬\n미묘한\t🙄\n미사\t📿\n미생물\t🦠🧫\n미성년자\t🔞\n미소\t😀😃😄😁😅🙂🙃😊\n미소 짓는 눈으로 살짝 웃는 얼굴\t😊\n미소 짓는 눈으로 웃는 얼굴\t😁\n\
미소 짓는 눈으로 키스하는 얼굴\t😙\n미소 짓는 눈으로 활짝 웃는 고양이 얼굴\t😸\n미소 짓는 눈으로 활짝 웃는 얼굴\t😄\n미술\t👨\u200D🎨👩\u200D🎨🎨\n미술도구\t🧑\u200D🎨👨\u200D🎨👩\u200D🎨\n미스테리한\t👤\n\
미식\t🏈\n미식축구\t🏈\n미식축구공\t🏈\n미용\t💇💇\u200D♂\uFE0F💇\u200D♀\uFE0F\n미용실\t💇💇\u200D♂\uFE0F💇\u200D♀\uFE0F\n미주\t🌎\uFE0F\n미크로네시아\t🇫🇲\n미트볼\t🧆🍝\n미팅\t🤝\n민들레\t🌼\n민망함\t😖\n민소매 \
상의\t🎽\n민속\t🧜🧜\u200D♂\uFE0F🧜\u200D♀\uFE0F\n믿기지 않음\t🫢\n믿을 수 없는\t🤨😮\n밀감\t🍊\n밀전병에 싼 요리\t🥙\n밀치기\t🫷🫸\n밀크\t🥛\n바\t🍫🍶🍾🍷🍹🍺🍻🏮\n바게트\t🥖\n바구니\t🧺\n\
바나나\t🍌🐵\n바느질\t🧵🪡\n바늘\t🪡🧵\n바니걸\t👯👯\u200D♀\uFE0F\n바다\t🏄\uFE0F🏄\u200D♂\uFE0F🐳🐋🐬🦭🐙🪸\n바다 생물\t🧜🧜\u200D♂\uFE0F🧜\u200D♀\uFE0F\n바다사자\t🦭\n바다생물\t🦈🦐\n바닥을 구르며 웃는 \
얼굴\t🤣\n바닷가재\t🦞\n바람\t😏👫🍃🌬\uFE0F\n바람 부는\t🌬\uFE0F\n바람에 떨어지는 잎\t🍃\n바람에 흔들리는 나뭇잎\t🍃\n바람피는\t🫦\n바로 전 트랙\t⏮\uFE0F\n바베이도스\t🇧🇧\n바벨\t🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F\n\
바보\t👌\n바보 같은\t🪿\n바부슈카\t🪆\n바위\t🪨✊\uFE0F\n바이\t👋\n바이러스\t🦟🦠\n바이섹슈얼\t🏳\uFE0F\u200D🌈\n바이스\t🗜\uFE0F\n바이슨\t🦬\n바이오하자드\t☣\uFE0F\n바이오해저드\t☣\uFE0F\n바이올린\t🎻\n\
바이커\t🚴\u200D♀\uFE0F\n바이크\t🚴🚴\u200D♂\uFE0F🚵🚵\u200D♂\uFE0F🚲\uFE0F🚳\n바이크 갱\t🚲\uFE0F\n바이킹\t🚴\u200D♀\uFE0F\n바지\t👖\n바퀴\t🛹🛞☸\uFE0F\n바퀴벌레\t🪳\n바트\t🚈🚉🚊\n박 터트리기\t🎊\n박물관\t🖼\uFE0F🎨\n\
박수\t👏\n박수 치기\t👏\n박수치는 손\t👏\n박스\t🎁\n박자\t🪘\n박쥐\t🦇\n박테리아\t🦠🧫\n반가워하는\t🤗\n반가워하는 얼굴\t🤗\n반다나\t🧕\n반달\t🌓🌗🌜\uFE0F\n반대\t◀\uFE0F\n반대로 버튼\t◀\uFE0F\n\
반대방향\t🔄\n반동\t🪃\n반바지\t🩳\n반복\t🔁\n반복 버튼\t🔁\n반사\t🪞\n반사경\t🪞\n반사체\t🪞\n반시계 방향\t🔄\n반시계 방향 화살표\t🔄\n반시계 방향 화살표 버튼\t🔄\n반지\t💍\n반짝\t❇\uFE0F\n\
반짝거리는\t🌟\n반짝거림\t✨\uFE0F\n반짝반짝\t💫🌟✨\uFE0F🪩\n반짝이는 눈으로 미소짓는\t🤩\n반짝이는 별\t🌟\n반짝이다\t🌟\n반짝임\t❇\uFE0F🌟\n반창고\t🩹\n반한\t🥰\n반한 얼굴\t🤩\n받은\t📨\n받은 \
편지\t📨\n받은 편지함\t📥\uFE0F\n받은편지함\t📥\uFE0F\n발\t🦶👣🐾👞\n발 한쪽\t🦶\n발견\t🔭📡\n발구르기\t🦶\n발그레\t😊😚\n발랄함\t😀\n발레\t🩰\n발레 슈즈\t🩰🥿\n발레타인\t🌹\n발렌타인\t💌💘\n\
발렌타인 초콜렛 상자\t💝\n발리우드\t🎥\n발명\t💭\n발명가\t🧑\u200D💻👨\u200D💻👩\u200D💻\n발목\t🦶\n발바닥\t👣\n발사\t🚀\n발송\t📩\n발자국\t👣\n발차기\t👞👟\n발판 사다리\t🪜\n밝기\t🔅\n밝기 \
낮음\t🔅\n밝기 높음\t🔆\n밝기 버튼\t🔆\n밝기 조절\t🔅\n밝기 조절 버튼\t🔅\n밝은\t😎🌞🔆\n밝은 파란색\t🩵\n밝은 파란색 하트\t🩵\n밝음\t🌝🔆\n밝음 표시\t🔆\n밤\t🌰💤🌃🌉🌟🌠\n밤의 \
다리\t🌉\n밤하늘 별\t🌃\n밤하늘을 배경으로 하는 다리\t🌉\n밥\t🍚🍱🍘🍙\n밥공기\t🍚\n밧줄\t🪢\n방글라데시\t🇧🇩\n방사능\t☢\uFE0F\n방사선\t☢\uFE0F\n방전\t🪫\n방패\t🛡\uFE0F\n배\t🍐🫃🫄🚣\u200D♀\uFE0F⚓\uFE0F⛵\uFE0F🛶🛳\uFE0F\n\
배가 터질 듯한\t🫃🫄\n배고픈\t😋😩\n배고픔\t🍗🍔🍕🍴\n배관공\t🧑\u200D🔧👨\u200D🔧👩\u200D🔧🪠\n배구\t🏐\n배구공\t🏐\n배낭\t🎒\n배너\t🎋\n배달\t🚚\n배드민턴\t🏸\n배드민턴채\t🏸\n배럴\t🍯\n\
배부른\t😋\n배송\t🚚📦\uFE0F\n배우\t👨\u200D🎤👩\u200D🎤🎭\uFE0F\n배지\t📛\n배터리\t🔋🪫\n배터리 부족\t🪫\n배터리 없음\t🪫\n배터리 충전\t🔋\n배트\t🏏\n배트맨\t🦸\n백\t👜\n백곰\t🐻\u200D❄\uFE0F\n백만\t💸\n\
백만장자\t💲\n백발\t👨\u200D🦳👩\u200D🦳🧑\u200D🦳\n백신\t💉\n백점\t💯\n백조\t🦢\n백합\t⚜\uFE0F\n백합 문장\t⚜\uFE0F\n백화점\t🏬\n밴\t🚐\n밴드\t🪈🩹\n밴조\t🪕\n뱀\t🐍⛎\uFE0F\n뱀주인자리\t⛎\uFE0F🐍\n뱀파이어\t🧛🧛\u200D♂\uFE0F🧛\u200D♀\uFE0F🦇⚰\uFE0F\n\
뱅뱅\t‼\uFE0F\n뱅크\t🏦\n버거\t🥬🍔\n버니\t🐰🐇\n버디\t🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F🏸\n버리토\t🌯\n버블\t🗯\uFE0F💭🧋🫧\n버블티\t🧋\n버섯\t🍄\n버스\t🚌🚋🚍\uFE0F🚎🚐🚏\n버스 정류장\t🚏\n버진아일랜드\t🇻🇬🇻🇮\n\
버킷\t🪣\n버킹엄 궁전\t💂💂\u200D♂\uFE0F💂\u200D♀\uFE0F\n버터\t🧈\n버터컵\t🌼\n버튼\t🅰\uFE0F🆎🅱\uFE0F🆒🆓🆔🆖🆗\n버팔로\t🐃\n번개\t⛈\uFE0F🌩\uFE0F⚡\uFE0F\n번개가 치는 비구름\t⛈\uFE0F\n번개구름\t🌩\uFE0F\n번쩍\t🎇\n\
벌\t🐝\n벌꿀오소리\t🦡\n벌레\t🐛🐜🪲🐞🦗🪳🕷\uFE0F🦟\n벌린\t😆😅😦😺👐\n벌칸식 인사\t🖖\n벌컨\t🖖\n벌컨 인사\t🖖\n범블비\t🐝\n범생이\t🤓\n범선\t⛵\uFE0F\n범죄자\t🦹🦹\u200D♂\uFE0F🦹\u200D♀\uFE0F\n\
법\t👮\u200D♂\uFE0F👮\u200D♀\uFE0F\n법률\t👮👮\u200D♂\uFE0F👮\u200D♀\uFE0F\n법조인\t🧑\u200D⚖\uFE0F👨\u200D⚖\uFE0F👩\u200D⚖\uFE0F\n벚꽃\t🌸\n벚꽃놀이\t🌸\n베네수엘라\t🇻🇪\n베리\t🍓🫐\n베스트프렌드\t👯👯\u200D♀\uFE0F👭👥\n베이글\t🥯\n\
베이커리\t🥯🧁\n베이컨\t🥓🐷🐖\n베일\t👰\u200D♂\uFE0F👰\u200D♀\uFE0F\n베일을 쓴 남자\t👰\u200D♂\uFE0F\n베일을 쓴 여자\t👰\u200D♀\uFE0F\n베트남\t🪷\n베프\t👯👯\u200D♀\uFE0F\n벤또\t🍱\n벤치프레스\t💪\n벨\t🛎\uFE0F🔔🔕\n\
벨몬트 스테이크\t🐎\n벼\t🌾\n벼락\t⚡\uFE0F\n벼슬 관\t🈺\n벼이삭\t🌾🎑\n벽\t🧱\n벽걸이 달력\t🗓\uFE0F\n벽난로\t🕰\uFE0F\n벽난로 선반 시계\t🕰\uFE0F\n벽돌\t🧱\n변기\t🚽🪠\n변장\t🥸\n변장한 얼굴\t🥸\n별\t⭐\uFE0F💫🌃🌟🌠✨\uFE0F✡\uFE0F☪\uFE0F\n\
별 눈\t🤩\n별 모양의 눈\t🤩\n별과 다리\t🌉\n별똥별\t🌠💫\n별로\t🫤\n별자리\t👬🐂🐏🐐🐍🐟\uFE0F🦀🦂\n별점\t♈\uFE0F♉\uFE0F♊\uFE0F♋\uFE0F♌\uFE0F♍\uFE0F♎\uFE0F♏\uFE0F\n별표\t✳\uFE0F\n병\t🤒🍼🍶🍾🫙\n병과 술잔\t🍶\n\
병균\t😷🦟\n병아리\t🐤🐣🐥\n병아리콩\t🧆\n병원\t🏥💉\n보\t✋\uFE0F\n보관\t🫙\n보관함\t🛅\n보기\t👀\n보낸 이메일\t📩\n보낸 편지\t📩\n보낸 편지함\t📤\uFE0F\n보낸편지함\t📤\uFE0F\n보냄\t📩\n보는 \
사람을 가리키는 검지\t🫵\n보다\t🙈\n보도\t🚸\n보드\t🛹\n보디빌더\t💪🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F\n보라색\t🪻🟣🟪\n보라색 사각형\t🟪\n보라색 원\t🟣\n보라색 하트\t💜💟\n보름달\t🌕\uFE0F\n보모\t👩\u200D🍼🧑\u200D🍼\n\
보물\t🪙\n보물 열쇠\t🗝\uFE0F\n보물섬\t🏴\u200D☠\uFE0F\n보바\t🧋\n보석\t💎\n보수\t👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F\n보스\t😏\n보안\t🔐🪪\n보이지 않음\t🫥\n보자기\t✋\uFE0F\n보조\t🐕\u200D🦺🩼\n보조견\t🐕\u200D🦺\n보청기를 \
낀 귀\t🦻\n보트\t🚣🚣\u200D♂\uFE0F🚣\u200D♀\uFE0F🛶🚤⛴\uFE0F🛥\uFE0F\n보행자\t🚶🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F\n보행자 금지\t🚷\n보행자 통행 금지\t🚷\n보행자용\t🚶\n보호\t🛡\uFE0F🪬\n복귀\t◀\uFE0F\n복숭아\t🍑\n복실복실한\t🐩🐑\n\
복싱\t🥊\n복어\t🐡\n복잡한\t😥\n볼\t🪩\n볼링\t🎳\n볼링공\t🎳\n볼링핀\t🎳\n볼수 없음\t🙈\n볼케이노\t🌋\n볼트\t🔩\n볼트와 너트\t🔩\n볼펜\t🖊\uFE0F\n봄\t🐝🌸🪻\n봉투\t✉\uFE0F📨📩\n봉합\t🪡\n부끄러운\t🫠🫣🪭\n\
부끄러워\t🙈\n부낭\t🛟\n부대\t🪖\n부드러운\t🔈\uFE0F\n부러운\t😐\uFE0F😑😒\n부르는 손\t🫴\n부르키나파소\t🇧🇫\n부리\t🐦\u200D⬛\n부리또\t🌯🥙\n부메랑\t🪃\n부모\t🧑\u200D🍼\n부분\t〽\uFE0F\n부분 교체 \
기호\t〽\uFE0F\n부상\t🤕\n부엉이\t🦉\n부엌 칼\t🔪\n부자\t🧐💰\uFE0F🪙💶\n부적\t🧿🪬\n부채\t🪭\n부츠\t👢🥾\n부케\t💐\n부탁\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n부패\t🪰\n부푼\t🫃🫄\n부호\t‼\uFE0F⁉\uFE0F❕\uFE0F❗\uFE0F\n\
북\t🥁🪘\n북극\t🐻\u200D❄\uFE0F\n북극곰\t🐻\u200D❄\uFE0F\n북동쪽\t↗\uFE0F\n북마리아나제도\t🇲🇵\n북마케도니아\t🇲🇰\n북마크\t🔖📑\n북마크 탭\t📑\n북서쪽\t↖\uFE0F\n북쪽\t⬆\uFE0F\n북채\t🥁\n분노\t😤😠🙍🙎🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n\
분류\t🗂\uFE0F\n분리\t🈹\n분리대\t🚧\n분수\t⛲\uFE0F\n분수대\t⛲\uFE0F\n분재\t🪴\n분홍색\t🩷🏳\uFE0F\u200D⚧\uFE0F\n분홍색 하트\t🩷\n불\t🔥💲\n불 난 하트\t❤\uFE0F\u200D🔥\n불교\t🪷☸\uFE0F\n불교신자\t☸\uFE0F\n불길한\t🐈\u200D⬛\n\
불꽃\t🎇🔥🧨\n불꽃 축제\t🎆🎇\n불꽃놀이\t🎆🧨\n불만\t🙎\u200D♂\uFE0F🙎\u200D♀\uFE0F\n불신\t🤨🤦\n불안\t🫦\n불안해하는\t😰\n불타는 사랑\t❤\uFE0F\u200D🔥\n불행\t😑😒😧😢😭😞😩😤\n불행한\t😡\n불황\t📉\n\
붉은살 고기\t🥩\n붉힌\t😳\n붉힌열이 오른\t😳\n붓\t🖌\uFE0F\n붓다\t🫗\n붕대\t🤕\n뷰티\t💇💇\u200D♂\uFE0F💇\u200D♀\uFE0F🪷\n브라운\t👞\n브라운 신발\t🥾\n브라키오사우루스\t🦕\n브러시\t🪥\n브로콜리\t🥦\n\
브론즈\t🥉\n브론토사우루스\t🦕\n브이 표시\t✌\uFE0F\n브이에스\t🆚\n브이하는 손\t✌\uFE0F\n블라우스\t👚\n블랙\t🖤\n블랙 라지 사각형\t⬛\uFE0F\n블랙 미디엄 사각형\t◼\uFE0F\n블랙 미디엄-스몰 사각형\t◾\uFE0F\n\
블랙 서클\t⚫\uFE0F\n블랙 스몰 사각형\t▪\uFE0F\n블레이드\t🛼\n블루\t👖🔵\n블루 보닛\t🪻\n블루 서클\t🔵\n블루레이\t💿\uFE0F📀\n블루베리\t🫐\n블링블링\t✨\uFE0F\n비\t⛈\uFE0F🌦\uFE0F🌧\uFE0F🌂☂\uFE0F☔\uFE0F⛱\uFE0F\n비구름\t🌧\uFE0F\n\
비구름 뒤의 태양\t🌦\uFE0F\n비꼬는\t💁💁\u200D♂\uFE0F💁\u200D♀\uFE0F\n비꼼\t💁\n비난\t😨😞😠\n비누\t🧼🫧\n비누 거품\t🧼\n비누 그릇\t🧼\n비누통\t🧼\n비둘기\t🕊\uFE0F\n비디오\t📻\uFE0F📽\uFE0F📺\uFE0F📷\uFE0F📸📹\uFE0F📼\n\
비디오 게임\t🎮\uFE0F🕹\uFE0F\n비디오카세트\t📼\n비디오테이프\t📼\n비뚤거리는\t🥴\n비뚤거리는 입\t🥴\n비명\t😱\n비밀\t🤭🤐😶🙈🙉🙊🥷㊙\uFE0F\n비밀 지켜\t🤐\n비버\t🦫\n비상\t🚨\n비석\t🪦\n비스크\t🦞\n\
비싼\t🫰\n비어 있는\t🫗🫙\n비어있음\t🈳\n비용\t😲😫\n비웃는\t🫠\n비즈니스\t👨\u200D💼👩\u200D💼🕴\uFE0F\n비즈니스맨\t👨\u200D💼👩\u200D💼\n비질\t🧹\n비치 샌들\t🩴\n비큐나\t🦙\n비키니\t👙\n비타민\t💊\n\
비타민 c\t🍊\n비틀\t🪲\n비행\t🧑\u200D✈\uFE0F👨\u200D✈\uFE0F👩\u200D✈\uFE0F🪶🪽✈\uFE0F\n비행기\t✈\uFE0F🛩\uFE0F🛫🛬🛄\n비행기 이륙\t🛫\n비행기 착륙\t🛬\n비행접시\t🛸\n비형\t🅱\uFE0F\n빅토리\t✌\uFE0F\n빈\t🫘🫙\n빈 둥지\t🪹\n\
빈방없음\t🈵\n빈정대는\t🤌\n빈정댐\t💁\n빌 공\t🈳\n빌 축\t㊗\uFE0F\n빌께\t🙏\n빌딩\t🏢🏠\uFE0F🏤🏥🏦🏨🏩🏪\n빌런\t🦹🦹\u200D♂\uFE0F🦹\u200D♀\uFE0F\n빗\t🪮\n빗방울이 떨어지는 우산\t☔\uFE0F\n빗방울이 있는 \
우산\t☔\uFE0F\n빗자루\t🧹\n빙글빙글\t💞\n빙산\t🧊\n빛\t🚦🧨🕯\uFE0F💡🔦🏮🔆\n빛나는\t🌟💍\n빛나는 하트\t💖\n빠른\t💨👟\n빠몽야\t🫔\n빠에야\t🥘\n빤히 쳐다보기\t🫣\n빨간\t🫀🍎\n빨간 고추\t🌶\uFE0F\n\
빨간 머리\t👨\u200D🦰👩\u200D🦰🧑\u200D🦰\n빨간 벽돌\t🧱\n빨간 봉투\t🧧\n빨간 사과\t🍎\n빨간 원\t🔴\n빨간색\t🀄\uFE0F🔴🟥🔺🔻\n빨간색 느낌표\t❗\uFE0F\n빨간색 물음표\t❓\uFE0F\n빨간색 사각형\t🟥\n빨간색 \
아래쪽 삼각형\t🔻\n빨간색 위쪽 삼각형\t🔺\n빨간색 정답 동그라미\t⭕\uFE0F\n빨간색 하트\t❤\uFE0F\n빨강\t🔴🔺🔻\n빨개진\t🥵\n빨대와 컵\t🥤\n빨래바구니\t🧺\n빨리\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F\n빨리 감기\t⏩\uFE0F\n\
빨리 감기 버튼\t⏩\uFE0F\n빨리 내리기 버튼\t⏬\uFE0F\n빨리 되감기 버튼\t⏪\uFE0F\n빨리 올리기 버튼\t⏫\uFE0F\n빨아들이기\t🪠\n빵\t🍞🥐🥖🫓🥯🥪\n빵 터짐\t🤣\n빼기\t➖\uFE0F\n빼기 표시\t➖\uFE0F\n뻗다\t🫱🫲\n뼈\t☠\uFE0F🦴🍖🍗🩻\n\
뼈다귀\t🦴☠\uFE0F\n뽀뽀\t😍😘😗😚😙😽💖💗\n뽐내는\t🦚\n뾰로통\t🙎\u200D♂\uFE0F🙎\u200D♀\uFE0F\n뾰로통한\t🙎\n뾰로통한 고양이 얼굴\t😾\n뾰로통한 남자\t🙎\u200D♂\uFE0F\n뾰로통한 사람\t🙎\n뾰로통한 얼굴\t😡\n\
뾰로통한 여자\t🙎\u200D♀\uFE0F\n뾰로통함\t😡\n뾰족뾰족\t🦔\n뿅뿅\t💖\n뿌루퉁\t🙎\u200D♂\uFE0F🙎\u200D♀\uFE0F\n뿌리\t🫚\n뿔\t😈🤘\n뿔 모양 손짓\t🤘\n삐삐\t📟\uFE0F\n삐용삐용\t🚨\n삐질삐질\t💦\n사\t4\uFE0F⃣🈂\uFE0F\n\
사각형\t⏹\uFE0F🟥🟧🟨🟩🟦🟪🟫\n사고\t🫗\n사과\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F🍎🍏\n사다리\t🪜\n사라짐\t🫥\n사람\t🧑🥸👱🧔🧑\u200D🦰🧑\u200D🦱🧑\u200D🦳🧑\u200D🦲\n사람 그림자\t👤\n사람: 곱슬머리\t🧑\u200D🦱\n\
사람: 대머리\t🧑\u200D🦲\n사람: 백발\t🧑\u200D🦳\n사람: 빨간 머리\t🧑\u200D🦰\n사람들\t👨\u200D👩\u200D👦👨\u200D👩\u200D👧👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👦\u200D👦👨\u200D👩\u200D👧\u200D👧👨\u200D👨\u200D👦👨\u200D👨\u200D👧👨\u200D👨\u200D👦\u200D👦\n\
사람들 그림자\t👥\n사랑\t😍😘😗😙😻💘💝💖\n사랑 고백\t💌\n사랑 제스처\t🤟\n사랑스러운\t🐶\n사랑스러움\t😘💘💞\n사랑에 빠진\t🥰👬\n사랑에 빠진 고양이\t😻\n사랑에 빠진 얼굴\t🥰\n\
사랑을 표시하는 손\t🤟\n사랑의 기쁨\t💖\n사랑하는\t🥰💕👫\n사랑하는 사람\t😘\n사랑해\t🥰😍😗😚💘💝💖💗\n사리\t🥻\n사막\t🏜\uFE0F🐪🌵🏝\uFE0F\n사막 섬\t🏝\uFE0F\n사무실\t👩\u200D💼🏢💻\uFE0F💼\n\
사무직\t🧑\u200D💼👨\u200D💼\n사생활\t🔏\n사수\t♐\uFE0F\n사수자리\t♐\uFE0F🏹\n사슬\t⛓\uFE0F\n사슴\t🦌\n사악한\t🖤\n사업\t👩\u200D💼\n사우나\t🧖🧖\u200D♂\uFE0F🧖\u200D♀\uFE0F♨\uFE0F\n사우나 하는 남자\t🧖\u200D♂\uFE0F\n사우나 \
하는 사람\t🧖\n사우나 하는 여자\t🧖\u200D♀\uFE0F\n사우디아라비아\t🇸🇦\n사우스샌드위치\t🇬🇸\n사우스조지아\t🇬🇸\n사원\t🕌🛕🕍🛐\n사이렌\t🚨\n사이클\t🚴🚴\u200D♂\uFE0F\n사이클론\t🌀\n사이클리스트\t🚴🚴\u200D♂\uFE0F🚴\u200D♀\uFE0F🚵🚵\u200D♂\uFE0F🚵\u200D♀\uFE0F\n\
사이클링\t🚵\u200D♀\uFE0F🚲\uFE0F\n사인\t🪧\n사자\t🦁♌\uFE0F\n사자 얼굴\t🦁\n사자자리\t♌\uFE0F🦁\n사적인\t🔒\uFE0F\n사진\t🤳📷\uFE0F\n사진 촬영\t📷\uFE0F\n사커\t⚽\uFE0F\n사케\t🍶\n사탕\t🍬🍭🪅\n사파리\t🦁\n사회자 \
마이크\t🎙\uFE0F\n삭\t🌑🌚\n산\t⛰\uFE0F🧗🧗\u200D♂\uFE0F🧗\u200D♀\uFE0F🚵🚵\u200D♂\uFE0F🚵\u200D♀\uFE0F🏔\uFE0F\n산 정상\t⛰\uFE0F\n산악 자전거\t🚵\u200D♂\uFE0F🚵\u200D♀\uFE0F\n산악 자전거 주행\t🚵\n산악 자전거 타는 남자\t🚵\u200D♂\uFE0F\n\
산악 자전거 타는 사람\t🚵\n산악 자전거 타는 여자\t🚵\u200D♀\uFE0F\n산악 철도\t🚞\n산악 케이블카\t🚠🚡\n산업\t👨\u200D🏭👩\u200D🏭\n산에 해가 뜸\t🌄\n산에서 떠오르는 해\t🌄\n산책\t🚶🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F\n\
산타\t🧑\u200D🎄🎅🤶\n산타 할아버지\t🎅\n산타클로스\t🎅🤶🧑\u200D🎄\n산타할머니\t🤶\n산터널\t🚞\n산호\t🪸\n산호초\t🪸\n살롱\t💆💆\u200D♂\uFE0F💆\u200D♀\uFE0F\n살사\t💃🕺\n살짝 미소 짓는 얼굴\t🙂\n살짝 \
찡그린 얼굴\t🙁\n삶\t☯\uFE0F\n삶은 고구마\t🍠\n삼\t3\uFE0F⃣\n삼가 고인의 명복을 빕니다\t🪦\n삼각 김밥\t🍙\n삼각 수영복\t🩲\n삼각자\t📐\n삼각형\t📐▶\uFE0F⏭\uFE0F⏯\uFE0F◀\uFE0F⏮\uFE0F🔼🔽\n삼등\t🥉\n삼십\t🕜\uFE0F\n\
삼지창\t🔱🧜🧜\u200D♂\uFE0F🧜\u200D♀\uFE0F\n상\t🎖\uFE0F🏆\uFE0F\n상관없어\t🤷\n상기된\t😳\n상기된 얼굴\t😳\n상단\t🔝\n상대방\t🫵\n상록수\t🌲\n상반신\t👤👥\n상승\t🪽🪜\n상승 그래프\t📈\n상승하는 그래프\t📈\n\
상실\t😔😞\n상아\t🦣\n상어\t🦈\n상자\t🍱🧃🗳\uFE0F🗃\uFE0F\n상자 안 엑스 표시\t❎\uFE0F\n상점\t🏬\n상징\t🔱\n상처\t🤕\n상처난\t🤕\n상체\t👤👥\n상체 그림자\t👥\n상추\t🥬\n상표\t™\uFE0F\n상하향 화살표\t↕\uFE0F\n\
상향\t📈\n상향 화살표\t⬆\uFE0F\n상현\t🌒\n상현 반달\t🌓\n상현달\t🌔🌒\n새\t🐦\uFE0F🦃🐓🐧🕊\uFE0F🦅🦆🦉\n새끼\t🐣🪢\n새끼 고양이\t🐱🐈\uFE0F\n새끼 백조\t🦢\n새끼 양\t🐑\n새끼 캥거루\t🦘\n새둥우리\t🪹🪺\n\
새둥지\t🪺\n새로고침\t🔃\n새로고침 표시\t🔃\n새로운\t🆕\n새로운 소식\t🆕\n새로운 신호\t🆕\n새롭다\t🆕\n새빨간\t😡\n새싹\t🌱\n새우\t🦐🍤\n새우튀김\t🍤\n새파랗게 질린\t🥶😰\n색소폰\t🎷\n\
색인\t👈\uFE0F👉\uFE0F👆\uFE0F👇\uFE0F☝\uFE0F🗂\uFE0F📇\n색종이 꽃가루처\t🎊\n샌님\t🤓\n샌달\t🩴\n샌드위치\t🥪\n샌들\t👡🩴\n샐러드\t🥬🥗\n샐러리맨\t👩\u200D💼👔\n샐쭉\t🙎\n생각\t💭\n생각 중\t🤔\n생각 풍선\t💭\n\
생각에 잠긴 얼굴\t🤔\n생각하는 얼굴\t🤔\n생강\t🫚\n생강 뿌리\t🫚\n생리\t🩸\n생명체\t👹👾\n생물\t🐙🧬\n생물학\t🧫🧬\n생물학자\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬🧫🧬\n생물학적 위험\t☣\uFE0F\n생선\t🐟\uFE0F🍥\n\
생일\t🥳💐🎂🎈🎉\n생일 케이크\t🎂\n생일축하\t🎂\n생일케이크\t🎂\n생쥐\t🐁🐀\n샤머록\t☘\uFE0F\n샤베트\t🍧\n샤베트 아이스크림\t🍧\n샤워\t🚿🛁\n샴푸\t🧴\n샷\t🥃\n서 있는\t🧍🧍\u200D♂\uFE0F🧍\u200D♀\uFE0F\n\
서 있는 남자\t🧍\u200D♂\uFE0F\n서 있는 사람\t🧍\n서 있는 여자\t🧍\u200D♀\uFE0F\n서두르는\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F\n서두른\t😰\n서류 가방\t💼\n서머에일\t🍺\n서비스\t🐕\u200D🦺\n서쪽\t⬅\uFE0F\n서커스\t🎪\n서퍼\t🏄\uFE0F🏄\u200D♂\uFE0F🏄\u200D♀\uFE0F🌊\n\
서프라이즈\t🫢\n서핑\t🏄\uFE0F🏄\u200D♂\uFE0F🏄\u200D♀\uFE0F🌊\n서핑보드\t🏄\u200D♂\uFE0F🏄\u200D♀\uFE0F\n서핑하는 남자\t🏄\u200D♂\uFE0F\n서핑하는 사람\t🏄\uFE0F🏄\u200D♀\uFE0F🌊\n서핑하는 여자\t🏄\u200D♀\uFE0F\n석상\t🗿\n선글라스\t🕶\uFE0F😎\n\
선글라스 끼고 웃는 얼굴\t😎\n선글라스 낀 얼굴\t😎\n선로\t🛤\uFE0F\n선물\t🎁🧧\n선물 상자\t💝\n선박\t🚢🚤🛳\uFE0F\n선생님\t🧑\u200D🏫👨\u200D🏫👩\u200D🏫\n선셋\t🌆\n선수\t🤺🚴\u200D♀\uFE0F🤾\n선술집\t🏮\n\
선인장\t🌵🏜\uFE0F\n선크림\t🧴\n설렘\t💖\n설산\t🏔\uFE0F\n설탕\t🧁\n섬\t🏝\uFE0F\n섬머솔트\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n섭취 금지\t🚱\n성\t🏯🏰\n성가심\t🙍\n성당 결혼식\t💒\n성별 없음\t🧑🧑\u200D🦰🧑\u200D🦱🧑\u200D🦳🧑\u200D🦲🧓\n\
성소수자\t👭👬🏳\uFE0F\u200D🌈\n성인\t🧑👨👨\u200D🦰👨\u200D🦱👨\u200D🦳👨\u200D🦲👩👩\u200D🦰\n성인용\t🔞\n성장\t💹📈\n성중립적인\t🧒🧓\n세 시\t🕒\uFE0F\n세 시 반\t🕞\uFE0F\n세계\t🌍\uFE0F🌎\uFE0F🌏\uFE0F🌐🗺\uFE0F\n\
세계 지도\t🗺\uFE0F\n세관\t🛃\n세균\t😷\n세로\t🚦\n세로 신호등\t🚦\n세모 깃발\t🚩\n세미\t🚛\n세뱃돈\t🧧\n세상에\t🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n세시\t🕞\uFE0F\n세시 반\t🕞\uFE0F\n세이렌\t🧜🧜\u200D♂\uFE0F🧜\u200D♀\uFE0F\n\
세인트루시아\t🇱🇨\n세인트빈센트그레나딘\t🇻🇨\n세인트키츠\t🇰🇳\n세인트헬레나\t🇸🇭\n세일링\t⛵\uFE0F\n세잎\t☘\uFE0F\n세잎클로버\t☘\uFE0F\n섹시\t😉💋🫦\n셀카\t🤳📷\uFE0F\n셀폰\t📱📵📶📳📴\n\
셀피\t🤳\n셋\t👌\n셔츠\t🎽👔👚\n셔틀콕\t🏸\n셰익스피어\t🎭\uFE0F\n셰프\t🧑\u200D🍳👨\u200D🍳👩\u200D🍳\n소\t🐂🐮🐃🐄\n소 얼굴\t🐮\n소금\t🧂\n소나무\t🌲🎍\n소녀\t👧\n소년\t👦\n소다\t🥤\n소띠\t🐮\n\
소라\t🐚\n소라고둥\t🐚\n소리\t👂\uFE0F🔇🔈\uFE0F🔉🔊📣🔔🔕\n소리 끄기\t🔇\n소리 없는\t🔇\n소리 없음\t🔇🔕\n소리 있음\t🔈\uFE0F\n소리 작게\t🔉\n소리 작음\t🔉\n소리 줄이기\t🔉\n소리 지르는 얼굴\t😱\n\
소리 큼\t🔊\n소리 키우기\t🔊\n소모품\t♟\uFE0F\n소문자\t🔡\n소방관\t🧑\u200D🚒👨\u200D🚒👩\u200D🚒\n소방차\t🚒🧑\u200D🚒👨\u200D🚒👩\u200D🚒\n소설\t📖📚\uFE0F\n소세지\t🌭\n소스\t🫙\n소시지\t🌭\n소식\t📰\n소식지\t📰\n\
소용돌이\t🌪\uFE0F🌀\n소울메이트\t👯👯\u200D♀\uFE0F\n소원\t🤲🧞🧞\u200D♂\uFE0F🧞\u200D♀\uFE0F\n소원 빌기\t🎋\n소원 쪽지\t🎋\n소원 쪽지 매달기\t🎋\n소원을 건 나무\t🎋\n소통\t📲📰📫\uFE0F📝\n소파\t🛋\uFE0F\n소파와 \
등\t🛋\uFE0F\n소파와 전등\t🛋\uFE0F\n소포\t📦\uFE0F\n소포 박스\t📦\uFE0F\n소포 상자\t📦\uFE0F\n소풍\t🧺\n소프트 드링크\t🥤\n소프트 아이스크림\t🍦\n소프트볼\t🥎\n소프트웨어\t🧑\u200D💻👨\u200D💻👩\u200D💻\n소형 \
버스\t🚐\n소형비행기\t🛩\uFE0F\n소화\t🧯\n소화기\t🧯\n소환\t🧙🧙\u200D♂\uFE0F🧙\u200D♀\uFE0F\n속 울렁거림\t🤢\n속도\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F\n속삭임\t😮\u200D💨\n손\t🤗🖐\uFE0F🖖🫱🫲🫳👌🤌\n손 꺾음\t💁\u200D♂\uFE0F💁\u200D♀\uFE0F\n\
손 모양\t🖖🤘\n손 하트\t🫶\n손가락\t🖐\uFE0F🖖🤌🤏🤞🤘🤙👈\uFE0F\n손가락 세개\t🤟\n손가락 아래로\t👇\uFE0F\n손가락 오른쪽으로\t👉\uFE0F\n손가락 왼쪽으로\t👈\uFE0F\n손가락 위로\t👆\uFE0F\n손가락 하트\t🫰\n\
손가락으로\t👈\uFE0F👉\uFE0F👆\uFE0F👇\uFE0F\n손가락으로 아래를 가리키기\t👇\uFE0F\n손가락으로 오른쪽 가리키기\t👉\uFE0F\n손가락으로 왼쪽 가리키기\t👈\uFE0F\n손가락으로 위를 가리키기\t👆\uFE0F\n손가락질\t👆\uFE0F\n\
손도끼\t🪓\n손동작\t🤌🙅\u200D♂\uFE0F🙅\u200D♀\uFE0F🙆\u200D♂\uFE0F🙆\u200D♀\uFE0F\n손들기\t🙋🙋\u200D♂\uFE0F🙋\u200D♀\uFE0F\n손들어\t✋\uFE0F🙋\n손등\t🤚👉\uFE0F👆\uFE0F\n손모양\t🤙\n손목 시계\t⌚\uFE0F\n손바닥\t✋\uFE0F🤚🖐\uFE0F💁\u200D♂\uFE0F💁\u200D♀\uFE0F🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n\
손바닥 꺾은 남자\t💁\u200D♂\uFE0F\n손바닥 꺾은 사람\t💁\n손바닥 꺾은 여자\t💁\u200D♀\uFE0F\n손바닥을 아래로 향한 손\t🫳\n손바닥을 위로 향한 손\t🫴\n손뼉\t👏\n손뼉 치기\t👏\n손으로 귀를 가린 원숭이\t🙉\n\
손으로 눈을 가린 원숭이\t🙈\n손으로 입을 가린 얼굴\t🤭\n손으로 입을 가린 원숭이\t🙊\n손을 든 사람\t🙋\n손을 잡고\t🧑\u200D🤝\u200D🧑\n손을 잡고 있는 게이 커플\t👬\n손을 잡고 있는 남녀\t👫\n손을 \
잡고 있는 두 명의 남자\t👬\n손을 잡고 있는 두 명의 사람\t🧑\u200D🤝\u200D🧑\n손을 잡고 있는 두 명의 여자\t👭\n손을 잡고 있는 레즈비언 커플\t👭\n손을 젖히고 있는 사람\t💁\n손잡이\t🎛\uFE0F\n손잡이 \
없는 찻잔\t🍵\n손전등\t🔦\n손톱\t💅\n손톱 정리\t💅\n손해\t💸\n솔\t🪥\n솜인형\t🧸\n송곳니\t🧛🧛\u200D♂\uFE0F🧛\u200D♀\uFE0F\n송충이\t🐛\n쇠사슬\t⛓\uFE0F\n쇼킹\t🫢\n쇼트케이크\t🍰\n쇼핑\t👕👖👗👚👛👜🛍\uFE0F👞\n\
쇼핑가방\t🛍\uFE0F\n쇼핑백\t🛍\uFE0F\n쇼핑카트\t🛒\n수구\t🤽🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F\n수구하는 남자\t🤽\u200D♂\uFE0F\n수구하는 사람\t🤽\n수구하는 여자\t🤽\u200D♀\uFE0F\n수달\t🦦\n수동 휠체어\t🦽🧑\u200D🦽\n수동 \
휠체어를 탄 남자\t👨\u200D🦽\n수동 휠체어를 탄 사람\t🧑\u200D🦽\n수동 휠체어를 탄 여자\t👩\u200D🦽\n수레바퀴\t☸\uFE0F\n수리\t👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F\n수리공\t👨\u200D🔧👩\u200D🔧\n수면\t💤\n수목\t🪵\n수박\t🍉\n\
수사\t👮\n수상 스포츠\t🤽\n수상스포츠\t🏄\u200D♂\uFE0F🏄\u200D♀\uFE0F🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F\n수속\t🛂\n수신\t📲📥\uFE0F\n수신된 이메일\t📨\n수신된 편지\t📨\n수심 어린 얼굴\t😔\n수심에 찬 얼굴\t😔\n수염\t🥸🧔🧔\u200D♂\uFE0F🧔\u200D♀\uFE0F\n\
수염 난 남자\t🧔\u200D♂\uFE0F\n수염 난 사람\t🧔\n수염 난 여자\t🧔\u200D♀\uFE0F\n수영\t🏊\uFE0F🏊\u200D♂\uFE0F🏊\u200D♀\uFE0F🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F🛟🥽👙\n수영 선수\t🏊\uFE0F🏊\u200D♂\uFE0F\n수영 안경\t🥽\n수영복\t🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F🩱🩲🩳👙\n\
수영선수\t🏊\u200D♀\uFE0F\n수영장\t🏊\uFE0F🏊\u200D♂\uFE0F🏊\u200D♀\uFE0F👙\n수영하기\t🏊\uFE0F🏊\u200D♂\uFE0F\n수영하는 남자\t🏊\u200D♂\uFE0F🏊\uFE0F\n수영하는 사람\t🏊\uFE0F🏊\u200D♀\uFE0F\n수영하는 여자\t🏊\u200D♀\uFE0F\n수유\t🤱👩\u200D🍼👨\u200D🍼🧑\u200D🍼\n\
수유 중인 남자\t👨\u200D🍼\n수유 중인 사람\t🧑\u200D🍼\n수유 중인 여자\t👩\u200D🍼\n수유실\t🚼\uFE0F\n수저\t🥄\n수정\t🔮\n수정 구슬\t🔮\n수직\t🚦\n수첩\t🗒\uFE0F\n수컷 공작\t🦚\n수탉\t🐓\n수평\t🚥\n수프\t🍲🍜\n\
수하물 보관소\t🛅\n수하물 찾는 곳\t🛄\n수학\t📏📐➕\uFE0F➖\uFE0F➗\uFE0F\n수학자\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬\n수화기\t📞\n숙녀\t👧👚\n숙박\t🏨\n순경\t👮\u200D♂\uFE0F👮\u200D♀\uFE0F\n순수\t🪷\n순수한\t😇\n숟가락\t🥄\n\
술\t🍶🍾🍷🍸\uFE0F🍹🍺🍻🥂\n술집\t🍺\n숨\t🫁\n숨기\t🫥\n숨길 비\t㊙\uFE0F\n숨은\t🫣🫥🥷\n숨죽인\t😯\n숨죽인 얼굴\t😯\n숨죽임\t😯\n숫양\t🐏♈\uFE0F\n숫자\t🔢\n숲\t🌳\n쉐프\t🔪\n쉬는시간\t🔔\n\
쉿\t🤫🙉\n쉿 하는 얼굴\t🤫\n슈미어\t🥯\n슈팅스타\t💫\n슈퍼 악당\t🦹\n슈퍼맨\t🦸\n슈퍼볼\t🏈\n슈퍼파워\t🦸🦹\n슈퍼히어로\t🦸\n슝\t💨\n스냅\t📷\uFE0F\n스냅드래곤\t🪻\n스노보더\t🏂\uFE0F\n스노보드\t🏂\uFE0F\n\
스노보드 타는 사람\t🏂\uFE0F\n스노우맨\t⛄\uFE0F\n스노클링\t🤿\n스니커즈\t👟\n스마일\t😀😃😄😁😅😂🙂😊\n스마트\t🤓\n스마트폰\t🛜\n스모그\t🌁\n스몰 블루 마름모\t🔹\n스시\t🍣\n스웩\t😎\n스위스\t🫕\n\
스윙\t🏌\uFE0F\u200D♂\uFE0F🏌\uFE0F\u200D♀\uFE0F\n스카이다이빙\t🪂\n스카치\t🥃\n스카프\t🧣\n스카프를 두른 여자\t🧕\n스컬\t🩻\n스컹크\t🦨\n스케이트\t🛹🛼⛸\uFE0F\n스케이트 타는 사람\t🛹\n스케이트보드\t🛹\n스켈레톤\t🦴🩻\n\
스콜피온\t🦂♏\uFE0F\n스쿠버\t🤿\n스쿠터\t🛵🛴\n스쿨\t🏫\n스퀴즈 박스\t🪗\n스크롤\t📜\n스키\t🎿⛷\uFE0F🏂\uFE0F🫕\n스키 리프트\t🚠\n스키 부츠\t🎿\n스키 타는 사람\t⛷\uFE0F\n스키타는 사람\t⛷\uFE0F\n스킨스쿠버\t🤿\n\
스타\t🧑\u200D🎤👨\u200D🎤👩\u200D🎤\n스타디움\t🏟\uFE0F\n스타일\t😎💇💇\u200D♂\uFE0F💇\u200D♀\uFE0F\n스타킹\t🧦\n스타트렉\t🖖\n스테이크\t🥩\n스톤\t🪨\n스톱\t🖐\uFE0F\n스톱워치\t⏱\uFE0F\n스튜\t🍲\n스튜디오\t🎙\uFE0F\n\
스튜디오 마이크\t🎙\uFE0F\n스트라디바리우스\t🎻\n스트라이크\t🎳\n스트라토\t🎸\n스트라토캐스터\t🎸\n스트레스\t😅😟😧\n스틱\t🏑🏒🥍\n스틸레토\t👠\n스파\t💆🧖🧖\u200D♂\uFE0F🧖\u200D♀\uFE0F\n스파게티\t🍝\n\
스파이\t🥸🕵\uFE0F🕵\uFE0F\u200D♂\uFE0F🕵\uFE0F\u200D♀\uFE0F\n스파이더\t🕷\uFE0F\n스팍\t🖖\n스패너\t🛠\uFE0F🔧\n스펀지\t🧽\n스페이드\t♠\uFE0F\n스페이드 모양\t♠\uFE0F\n스포츠\t🤺🏇🏂\uFE0F🏄\uFE0F🏄\u200D♂\uFE0F🏄\u200D♀\uFE0F🏊\uFE0F🏊\u200D♂\uFE0F\n\
스포츠 메달\t🏅\n스푼\t🥄\n스푼과 사발\t🥣\n스프링 노트\t🗒\uFE0F\n스프링 달력\t🗓\uFE0F\n스프링클\t🧁\n스피닝\t🚲\uFE0F\n스피커\t🔈\uFE0F🔇\n스피커 미디엄 소리\t🔉\n스피커 소리 낮게\t🔈\uFE0F\n스피커 \
소리 작게\t🔉\n스피커 소리 크게\t🔊\n스핀 클래스\t🚲\uFE0F\n슬라이더\t🎚\uFE0F\n슬라이드\t🛝\n슬라이딩\t🛝\n슬러그\t🐌\n슬레이트\t🎬\uFE0F\n슬레이트색\t🩶\n슬로바키아\t🇸🇰\n슬로베니아\t🇸🇮\n\
슬롯\t🎰\n슬롯 머신\t🎰\n슬립온\t🥿\n슬퍼\t😕\n슬픈\t😔😪😥😿\n슬픔\t😟🙁☹\uFE0F🥹😭😖😞😓\n승강 장치\t🛗\n승강기\t🛗\n승객\t🛳\uFE0F⛴\uFE0F🚢\n승리\t✌\uFE0F🌟🏆\uFE0F👑💰\uFE0F🪯\n승리감\t😤\n\
승마\t🏇🐎\n승용차\t🚗\n승자\t🏅\n시각장애\t🧑\u200D🦯👨\u200D🦯👩\u200D🦯🦮🦯\n시각장애인\t🦯👨\u200D🦯👩\u200D🦯\n시각장애인 지팡이\t🦯\n시간\t⌛\uFE0F⏳\uFE0F⌚\uFE0F⏰\uFE0F⏱\uFE0F🕰\uFE0F🕧\uFE0F🕐\uFE0F\n시간이 남은 \
모래시계\t⏳\uFE0F\n시간이 다 된 모래시계\t⌛\uFE0F\n시계\t⌚\uFE0F⏰\uFE0F⏱\uFE0F⏲\uFE0F🕰\uFE0F🕛\uFE0F🕧\uFE0F🕐\uFE0F\n시계 방향\t🔃\n시계 방향 화살표\t🔃\n시계방향\t🔁🔂\n시골집\t🏠\uFE0F🏡\n시나고그\t🕍\n시네마\t🎥🎞\uFE0F📽\uFE0F🎦\n\
시든\t🥀\n시든 꽃\t🥀\n시들어 가는\t🥀\n시듦\t🥀\n시디\t💿\uFE0F📀\n시력\t👁\uFE0F\n시리얼\t🥣\n시에라리온\t🇸🇱\n시원한\t🪭\n시위\t🪧\n시장\t💹\n시크교\t🪯\n시크교 신자\t🪯\n시큼한\t🍋\n시트러스\t🍋\n\
시합\t🤼\u200D♂\uFE0F🤼\u200D♀\uFE0F\n시험관\t🧪\n식기\t🥄\n식당\t🍞🍳🍝🍢🍥🍦🍧🍨\n식물\t💐🌸🏵\uFE0F🌹🌺🌻🌼🌷\n식빵\t🍞\n식수대\t🚰\n식은땀\t😅😰😓\n식은땀 흘리는 얼굴\t😓\n식칼\t🔪\n식품\t🦐🦑🥭🍎🥝🍅🥑🥔\n\
신고\t👮👮\u200D♂\uFE0F👮\u200D♀\uFE0F\n신나는\t🤩🥳🎉\n신남\t🤘\n신랑\t🤵\u200D♂\uFE0F\n신문\t📰🗞\uFE0F\n신문 뭉치\t🗞\uFE0F\n신발\t🩴👞👟👠👡👢\n신부\t👰👰\u200D♀\uFE0F\n신분증\t🪪\n신사\t⛩\uFE0F\n신속\t🏃\n신용카드\t💳\uFE0F\n\
신원\t🪪\n신장\t🫘\n신체\t👃👀👁\uFE0F👅👄\n신칸센\t🚄🚅\n신코 데 마요\t🪅\n신토\t⛩\uFE0F\n신토 신사\t⛩\uFE0F\n신트마르턴\t🇸🇽\n신호\t🚥🛑\n신호 강도\t📶\n신호등\t🚥🚦\n신화\t🧚🧚\u200D♂\uFE0F🧚\u200D♀\uFE0F🧝🧝\u200D♂\uFE0F🧝\u200D♀\uFE0F🪽\n\
실\t🧵🪡\n실루엣\t🗣\uFE0F👤\n실망\t🫤😞🙍🙎\n실망감\t😥\n실망하는 얼굴\t😥\n실망한\t😔\n실망한 얼굴\t😞\n실망했지만\t😥\n실망했지만 안도하는 얼굴\t😥\n실뭉치\t🧶\n실버\t🥈\n실수한 후 \
얼굴\t😣\n실크해트\t🎩\n실타래\t🧵\n실패\t😞😩⛔\uFE0F\n실험\t👨\u200D🔬👩\u200D🔬🧪🔬\n실험실\t👨\u200D🔬👩\u200D🔬🥼🧫\n실험실 가운\t🥼\n싫어\t🙅\n싫어요\t👎\uFE0F\n심박수\t🩺\n심술궂은\t👺\n심술쟁이\t🦡\n\
심장\t🫀💓💛🩺\n심장박동\t💗\n심장학\t🫀\n심통\t🙎\u200D♂\uFE0F🙎\u200D♀\uFE0F\n심해\t🧜🧜\u200D♂\uFE0F🧜\u200D♀\uFE0F\n십자가\t⛪\uFE0F⛑\uFE0F✝\uFE0F☦\uFE0F\n싸움\t🥷\n싸이클론\t🌀\n싹이 돋다\t🌱\n쌀\t🌾🍘🍚🍛\n쌀 \
과자\t🍘\n쌀국수\t🍜\n쌍검\t⚔\uFE0F\n쌍둥이\t👯👯\u200D♀\uFE0F👬♊\uFE0F\n쌍둥이 자리\t♊\uFE0F\n쌍봉\t🐫\n쌍봉 낙타\t🐫\n쌤통\t😼\n쌩\t🏎\uFE0F\n써니사이드업\t🍳\n썩소 짓는 고양이\t😼\n썰매\t🛷\n쏘는 동물\t🪼\n\
쏟다\t🫗\n쏟아져 나오는 액체\t🫗\n쏠려\t🤮\n쓰레기\t🚮🚯\n쓰레기 투기\t🚯\n쓰레기 투기 금지\t🚯\n쓰레기는 쓰레기통에\t🚮\n쓰레기는 쓰레기통에 표시\t🚮\n쓰레기통\t🗑\uFE0F🚮\n쓰레기통에\t🚮\n\
씨\t©\uFE0F\n씨디\t💿\uFE0F\n씨리얼\t🥣\n씨엘\t🆑\n씨엘 네모 안\t🆑\n씨푸드\t🍢\n씩씩거리는\t😤\n씽꼬 데 마요\t🪅\n씽씽카\t🛴\n아\t🥹\n아 짜증나\t💩\n아기\t👶🤱👩\u200D🍼👨\u200D🍼🧑\u200D🍼👼🐥🍼\n\
아기 병아리\t🐤\n아기 천사\t👼\n아기 표시\t🚼\uFE0F\n아니\t😩🙈\n아니요\t🙅\n아랍에미리트\t🇦🇪\n아랍인\t👳👳\u200D♂\uFE0F👳\u200D♀\uFE0F\n아래\t👇\uFE0F📉⤵\uFE0F🔻\n아래가 좁은 빨간색 삼각형\t🔻\n아래로\t⏬\uFE0F\n\
아래를 가리키는 검지손가락\t👇\uFE0F\n아래쪽\t👇\uFE0F\n아래쪽 빨간색 삼각형\t🔻\n아래쪽 삼각형\t🔽\n아래쪽 삼각형 버튼\t🔽\n아래쪽 화살표\t⬇\uFE0F⏬\uFE0F\n아래쪽으로\t⤵\uFE0F\n아래쪽으로 꺾어지는 우향 \
화살표\t⤵\uFE0F\n아래쪽을 가리키는 검지손가락\t👇\uFE0F\n아래쪽을 가리키는 손등\t👇\uFE0F\n아랫쪽\t⏬\uFE0F\n아레파\t🫓\n아르메니아\t🇦🇲\n아르헨티나\t🇦🇷\n아름다움\t🪷🌹\n아마도\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n\
아메리카\t🌎\uFE0F\n아메바\t🦠\n아몬드\t🌰\n아무거나\t😝💅\n아무것도 아님\t😬\n아무것도 안 보려는 원숭이\t🙈\n아무것도 없는\t🫙\n아무튼\t🥱\n아버님\t👨\u200D🍼\n아버지\t👨\u200D🍼🎅\n아보카도\t🥑\n\
아보카드\t🥑\n아빠\t👨\u200D🍼👨\u200D👩\u200D👦👨\u200D👩\u200D👧👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👦\u200D👦👨\u200D👩\u200D👧\u200D👧👨\u200D👨\u200D👦👨\u200D👨\u200D👧\n아빠 모자\t🧢\n아빠다리\t🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F\n아슬아슬한\t😓\n\
아시아\t🌏\uFE0F\n아시아와 호주가 보이는 지구\t🌏\uFE0F\n아야\t🤕🪼\n아이\t🧒👨\u200D👩\u200D👦👨\u200D👩\u200D👧👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👦\u200D👦👨\u200D👩\u200D👧\u200D👧👨\u200D👨\u200D👦👨\u200D👨\u200D👧\n아이 러브 \
유\t🫶\n아이디\t🆔🪪\n아이디 신호\t🆔\n아이디 표시\t🆔\n아이디어\t💡\n아이러니한\t😼\n아이리쉬\t☘\uFE0F🍀\n아이스\t🍧🍨🏒⛸\uFE0F\n아이스 스케이트\t⛸\uFE0F\n아이스 하키와 퍽\t🏒\n아이스쿨라피우스\t⚕\uFE0F\n\
아이스크림\t🍨🍦🍧\n아이스크림 콘\t🍦\n아이슬란드\t🇮🇸\n아이쿠\t😓\n아제르바이잔\t🇦🇿\n아침\t💖🥣☕\uFE0F🌄🌅\n아침밥\t🍴\n아침식사\t🥯🧇🍳🥣🍴\n아코디언\t🪗\n아티스트\t🧑\u200D🎨👨\u200D🎨👩\u200D🎨\n\
아포칼립스\t🧟🧟\u200D♂\uFE0F🧟\u200D♀\uFE0F\n아프가니스탄\t🇦🇫\n아프로\t🪮\n아프리카\t🌍\uFE0F\n아프리카가\t🌍\uFE0F\n아픈\t😷🤒🤕🤢🤮🤧\n아픔\t🤒😵💉💊\n아하\t💡\n아홉 시\t🕘\uFE0F\n아홉 시 반\t🕤\uFE0F\n\
악\t😑🖤🤌\n악기\t📯🎷🪗🎸🎹🎺🎻🪘\n악당\t🦹🦹\u200D♂\uFE0F🦹\u200D♀\uFE0F\n악마\t😈👿🙈🙉🙊\n악마의 눈\t🧿\n악보\t🎼\n악수\t🤝🫱🫲\n악어\t🐊\n악역\t🦹🦹\u200D♂\uFE0F🦹\u200D♀\uFE0F\n안 돼\t🙅🙅\u200D♂\uFE0F🙅\u200D♀\uFE0F\n\
안 된다는 제스처를 하는 남자\t🙅\u200D♂\uFE0F\n안 된다는 제스처를 하는 사람\t🙅\n안 된다는 제스처를 하는 여자\t🙅\u200D♀\uFE0F\n안개\t🌫\uFE0F🌁\n안개 낀\t🌁\n안개 속 얼굴\t😶\u200D🌫\uFE0F\n안경\t👓\uFE0F🥸🤓🕶\uFE0F\n\
안경류\t😎👓\uFE0F🕶\uFE0F\n안구 보호 장비\t🥽\n안내\t🦮🪬\n안내 데스크\t💁\n안내견\t🦮\n안녕\t👋🖐\uFE0F🫂\n안녕히 주무세요\t🥱💤🛌\n안도\t🥲😮\u200D💨😌\n안도감\t😥\n안돼\t😩🙅\u200D♂\uFE0F\n안된다는 \
제스처를 하는 남자\t🙅\u200D♂\uFE0F\n안된다는 제스처를 하는 사람\t🙅\n안됨\t🙅🔕🚫🚳🚭\uFE0F🚷📵🔞\n안심한 얼굴\t😌\n안아주기\t🫂\n안으로 말린 문서\t📃\n안전\t🛟🦺🔐\n안전모\t👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F\n\
안전요원\t⛑\uFE0F\n안전조끼\t🦺\n안테나\t📡📶\n안테나 신호\t📶\n앉기\t🪑\n알\t🪺®\uFE0F\n알겠어\t👌\n알람\t🚨⏰\uFE0F\n알람 시계\t⏰\uFE0F\n알려줘\t🫴\n알림판\t🪧\n알았어\t🫡👌\n알약\t💊\n알에서 깬 \
병아리\t🐣\n알이 들어 있는 둥지\t🪺\n알통\t💪\n알파\t🦁\n알파벳\t🔤\n알파카\t🦙\n암벽 등반\t🧗🧗\u200D♂\uFE0F🧗\u200D♀\uFE0F\n암벽 등반가\t🧗🧗\u200D♂\uFE0F🧗\u200D♀\uFE0F\n암산\t🧮\n암살자\t🥷\n암석\t🪨\n암양\t🐑\n\
암초\t🪸\n암탉\t🐔\n암퇘지\t🐖\n암트랙\t🚄🚅\n암포라\t🏺\n압정\t📌📍\n압축기\t🗜\uFE0F\n앗\t🤭\n앞문\t🚪\n앞에 뾰족하게 생긴 고속 철도\t🚅\n앞으로\t⏩\uFE0F\n애완동물\t🐶🐕\uFE0F🐱🐈\uFE0F🐹🐰🐇\n\
애원\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n애원하는\t🥺\n애원하는 얼굴\t🥺\n애플파이\t🥧\n액션\t🎬\uFE0F\n액자\t🖼\uFE0F\n액자에 걸린 사진\t🖼\uFE0F\n앰뷸런스\t🚑\uFE0F\n앵무새\t🦜\n앵커\t⚓\uFE0F\n야경\t🌃🌆\n야구\t⚾\uFE0F\n\
야구공\t⚾\uFE0F🥎\n야구모자\t🧢\n야미\t🍴\n야비함\t🥷\n야수\t💪\n야옹\t🐈\u200D⬛\n야옹이\t🐈\uFE0F\n야외\t🌻\n야외 운동\t🥏\n야유\t👎\uFE0F\n야자수\t🌴🥥\n야채\t🍈🍅🍆🥜🥗\n야채샐러드\t🥗\n야호\t🎊\n\
약\t😷💊\n약간 정신이 나간\t😜\n약물\t💊\n약오르는\t🙍\n약탈자\t🏴\u200D☠\uFE0F\n약혼\t💍💎\n양\t🐑☯\uFE0F♈\uFE0F\n양궁\t🎯\n양극 음극\t🧲\n양념\t🧅🫙\n양념통\t🧂\n양동이\t🪣\n양말\t🧦\n양배추\t🥬🥦\n\
양성애자\t🌈🏳\uFE0F\u200D🌈\n양손을 모아서 벌린 모양\t👐\n양자리\t♈\uFE0F🐏\n양주잔\t🥃\n양쪽 방향 화살표\t🔛\n양초\t🕯\uFE0F\n양파\t🧅\n어\t😒\n어깨\t🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n어깨 으쓱\t🤷\n어깨를 으쓱하는 \
남자\t🤷\u200D♂\uFE0F\n어깨를 으쓱하는 사람\t🤷\n어깨를 으쓱하는 여자\t🤷\u200D♀\uFE0F\n어두운\t🕶\uFE0F\n어두움\t🔅\n어두움 표시\t🔅\n어려운\t☯\uFE0F\n어류\t🦈\n어린\t👶🧒\n어린 나무\t🌱\n어린이\t🧒👶👦🚸\n\
어린이 구역\t🚸\n어린이 보호 구역\t🚸\n어린이 횡단보도\t🚸\n어린잎\t🌱\n어림없음\t🙅\n어릿광대\t🤡\n어릿광대 얼굴\t🤡\n어머니\t👩\u200D🍼\n어묵\t🍥🍢\n어묵꼬치\t🍢\n어색한\t😑\n어워드\t🏅\n\
어이없는\t👻\n어이없음\t😲😖\n어지러운\t🥴🌀\n어지러운 얼굴\t😵\n어지러움\t💫😵\n어지럼증\t😵\u200D💫\n어질어질\t💫\n어쨌든\t😴💁\n어쩌라고\t🫥\n억만장자\t🚤\n언더암\t🥎\n언더웨어\t🩲\n\
언데드\t🧛🧛\u200D♂\uFE0F🧛\u200D♀\uFE0F🧟🧟\u200D♂\uFE0F🧟\u200D♀\uFE0F\n언짢은\t🙍\n언짢은 남자\t🙍\u200D♂\uFE0F\n언짢은 여자\t🙍\u200D♀\uFE0F\n얻을 득\t🉐\n얼굴\t😀😃😄😁😆😅🤣😂\n얼굴 붉힘\t😳\n얼굴 옆에 손바닥을 \
위로 향한 남자\t💁\u200D♂\uFE0F\n얼굴에 손바닥을 갖다 댐\t🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n얼굴이 있는 그믐달\t🌜\uFE0F\n얼굴이 있는 바람\t🌬\uFE0F\n얼굴이 있는 보름달\t🌝\n얼굴이 있는 삭\t🌚\n얼굴이 있는 상현 \
반달\t🌜\uFE0F\n얼굴이 있는 초승달\t🌛\n얼굴이 있는 해\t🌞\n얼룩\t🦒\n얼룩다람쥐\t🐿\uFE0F\n얼룩말\t🦓\n얼빠짐\t😣\n얼어붙은\t🥶\n얼음\t🧊\n엄마\t👩\u200D🍼🤶👨\u200D👩\u200D👦👨\u200D👩\u200D👧👨\u200D👩\u200D👧\u200D👦👨\u200D👩\u200D👦\u200D👦👨\u200D👩\u200D👧\u200D👧👨\u200D👨\u200D👦\n\
엄지\t👍\uFE0F👎\uFE0F\n엄지 척\t👍\uFE0F\n엄지와 중지를 교차한 손\t🫰\n엄청난\t😯\n업\t🆙\n업!\t🆙\n없을 무\t🈚\uFE0F\n없음\t🈚\uFE0F\n엇갈린 일본 국기\t🎌\n엇갈린 화살표\t🔀\n엉덩이\t🫏\n엉뚱한 생각에 \
잠긴 얼굴\t😶\u200D🌫\uFE0F\n엉뚱한 얼굴\t🤪\n엉엉\t😭\n엉엉 우는 얼굴\t😭\n엉킨\t🪢\n엎드려 사과하는 남자\t🙇\u200D♂\uFE0F\n엎드려 사과하는 사람\t🙇\n엎드려 사과하는 여자\t🙇\u200D♀\uFE0F\n엎지르다\t🫗\n\
에리트리아\t🇪🇷\n에스오에스\t🆘\n에스오에스 신호\t🆘\n에스와티니\t🇸🇿\n에스카르고\t🐌\n에스토니아\t🇪🇪\n에이비형\t🆎\n에이티엠\t🏧\n에이형\t🅰\uFE0F\n에일리언\t👾👽\uFE0F\n에취\t🤧\n에티오피아\t🇪🇹\n\
엑스\t✖\uFE0F❌\uFE0F\n엑스 표시\t❌\uFE0F❎\uFE0F\n엑스 표시 버튼\t❎\uFE0F\n엑스레이\t🩻\n엑스자\t🙅\u200D♂\uFE0F🙅\u200D♀\uFE0F\n엑스표\t❌\uFE0F\n엔\t💴\n엔지\t🆖\n엔지 신호\t🆖\n엔지 표시\t🆖\n엔지니어\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬\n\
엔진\t🚂🚒\n엔터테이너\t🧑\u200D🎤👨\u200D🎤👩\u200D🎤\n엔터테인먼트\t🎠🎆🎫🎣🎯🎮\uFE0F🎲🎭\uFE0F\n엔화\t💴\n엔화 관련 상승하는 그래프\t💹\n엘레강스\t💃\n엘리베이터\t🛗\n엘살바도르\t🇸🇻\n엘크\t🫎\n\
엘프\t🧝🧝\u200D♂\uFE0F🧝\u200D♀\uFE0F\n엠디\t💽\n엠블럼\t🔱\n여객선\t🛳\uFE0F\n여경\t👮\u200D♀\uFE0F\n여교사\t👩\u200D🏫\n여권\t🛂\n여기요\t🙋🙋\u200D♂\uFE0F🙋\u200D♀\uFE0F\n여덟 갈래 별표\t✳\uFE0F\n여덟 시\t🕗\uFE0F\n여덟 시 반\t🕣\uFE0F\n\
여름\t🚤\n여배우\t🎭\uFE0F\n여섯 시\t🕕\uFE0F\n여섯 시 반\t🕡\uFE0F\n여성\t👩👩\u200D🦰👩\u200D🦱👩\u200D🦳👩\u200D🦲👱\u200D♀\uFE0F👵🤰\n여성 기호\t♀\uFE0F\n여성 커플\t👭\n여성복\t👚\n여성용\t🚺\uFE0F\n여성용 구두\t👠\n\
여성용 모자\t👒\n여성용 부츠\t👢\n여성용 샌들\t👡\n여성용 신발\t👠👡👢\n여신상\t🗽\n여왕\t🫅👸👑\n여우\t🦊\n여우 얼굴\t🦊\n여자\t👩🧔\u200D♀\uFE0F👩\u200D🦰👩\u200D🦱👩\u200D🦳👩\u200D🦲👱\u200D♀\uFE0F👵\n\
여자 가수\t👩\u200D🎤\n여자 경찰관\t👮\u200D♀\uFE0F\n여자 과학자\t👩\u200D🔬\n여자 근위병\t💂\u200D♀\uFE0F\n여자 기술 전문가\t👩\u200D💻\n여자 기장\t👩\u200D✈\uFE0F\n여자 농부\t👩\u200D🌾\n여자 댄서\t💃\n여자 마법사\t🧙\u200D♀\uFE0F\n\
여자 뱀파이어\t🧛\u200D♀\uFE0F\n여자 소방관\t👩\u200D🚒\n여자 슈퍼 악당\t🦹\u200D♀\uFE0F\n여자 아이\t👧👨\u200D👨\u200D👧👨\u200D👨\u200D👧\u200D👧👨\u200D👧👨\u200D👧\u200D👦👨\u200D👧\u200D👧\n여자 엘프\t🧝\u200D♀\uFE0F\n여자 역도 \
선수\t🏋\uFE0F\u200D♀\uFE0F\n여자 요리사\t👩\u200D🍳\n여자 요정\t🧚\u200D♀\uFE0F\n여자 우주비행사\t👩\u200D🚀\n여자 의료인\t👩\u200D⚕\uFE0F\n여자 인어\t🧜\u200D♀\uFE0F🧜\n여자 정비공\t👩\u200D🔧\n여자 좀비\t🧟\u200D♀\uFE0F\n여자 \
지니\t🧞\u200D♀\uFE0F\n여자 탐정\t🕵\uFE0F\u200D♀\uFE0F\n여자 판사\t👩\u200D⚖\uFE0F\n여자 헤어컷\t💇\u200D♀\uFE0F\n여자 화가\t👩\u200D🎨\n여자 화장실\t🚺\uFE0F\n여자 회사원\t👩\u200D💼\n여자 히어로\t🦸\u200D♀\uFE0F\n여자: 곱슬머리\t👩\u200D🦱\n\
여자: 대머리\t👩\u200D🦲\n여자: 백발\t👩\u200D🦳\n여자: 빨간 머리\t👩\u200D🦰\n여자용\t🚺\uFE0F\n여정\t🛄\n여학생\t👩\u200D🎓\n여행\t🚂🚃🚅🚇\uFE0F🚤🚢✈\uFE0F🚁\n여행 준비\t🛄\n여행용 가방\t🧳\n여형사\t🕵\uFE0F\u200D♀\uFE0F\n\
역\t🚉\n역겨운\t😝🤢\n역도\t💪🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F🏋\uFE0F\u200D♀\uFE0F\n역도 선수\t🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F\n역도선수\t🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F🏋\uFE0F\u200D♀\uFE0F\n역도하는 사람\t🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F\n역할극\t🧙🧙\u200D♂\uFE0F🧙\u200D♀\uFE0F\n\
연\t🪁\n연결\t🛜\n연결된\t🖇\uFE0F\n연구실\t🔍\uFE0F🧪🔬\n연구자\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬\n연기\t💨\n연꽃\t🪷\n연날리기\t🪁\n연락선\t⛴\uFE0F\n연료\t⛽\uFE0F\n연설\t📢\n연애\t😗😚😙💘💕💋👭👫\n연애 \
중\t💑👩\u200D❤\uFE0F\u200D👨👨\u200D❤\uFE0F\u200D👨👩\u200D❤\uFE0F\u200D👩\n연애 편지\t💌\n연예인\t🧑\u200D🎤👨\u200D🎤👩\u200D🎤\n연인\t💑😘😚💕👫💏👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨\n연인: 남자 남자\t👨\u200D❤\uFE0F\u200D👨\n\
연인: 여자 남자\t👩\u200D❤\uFE0F\u200D👨\n연인: 여자 여자\t👩\u200D❤\uFE0F\u200D👩\n연장\t🗜\uFE0F\n연주\t🎷🎸🎹🎺🎻\n연체동물\t🦑\n연필\t✏\uFE0F📝\n연필 쥔 손\t✍\uFE0F\n열\t🤧🦟\n열 시\t🕙\uFE0F\n열 시 반\t🕥\uFE0F\n열광하는\t😜\n\
열기\t🫠🌞📂\n열나는\t🥵\n열대\t🦩\n열대 과일\t🥭\n열대 나무\t🌴\n열대 음료\t🍹\n열대어\t🐠\n열대지방\t🐠🌴🍍🍹\n열두 시\t🕛\uFE0F🕧\uFE0F\n열두 시 반\t🕧\uFE0F\n열린\t📬\uFE0F📭\uFE0F\n열린 자물쇠\t🔓\uFE0F\n\
열린 파일 폴더\t📂\n열린 폴더\t📂\n열매\t🥑\n열받은\t😤😡😠🤬\n열쇠\t🔑🔐🗝\uFE0F\n열시 정각\t🕙\uFE0F\n열한 시\t🕚\uFE0F\n열한 시 반\t🕦\uFE0F\n염려되는\t😨\n염려스러운\t😟\n염소\t🐐♑\uFE0F\n염소자리\t♑\uFE0F🐐\n\
영\t🈺\n영국 돈\t💷\n영국 화폐\t💷\n영사기\t📽\uFE0F\n영수증\t🧾\n영어 대문자\t🔠\n영어 소문자\t🔡\n영웅\t🦸\n영원\t♾\uFE0F\n영원한 베스트프렌드\t👥\n영향\t🪃\n영화\t🎦🍿🎥🎞\uFE0F📽\uFE0F🎬\uFE0F\n영화 \
촬영\t🎬\uFE0F\n영화 카메라\t🎥\n영화 프레임\t🎞\uFE0F\n영화 프로젝터\t📽\uFE0F\n영화관\t🎭\uFE0F🎦\n옆돌기\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n옆돌기하는\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n옆돌기하는 남자\t🤸\u200D♂\uFE0F\n옆돌기하는 \
사람\t🤸\n옆돌기하는 여자\t🤸\u200D♀\uFE0F\n예\t🆗\n예민한\t🫦\n예민함\t🫦\n예배\t📿🛐\n예배공간\t🛐\n예배당\t💒⛪\uFE0F\n예술\t🎭\uFE0F🖼\uFE0F🎨\n예술가\t👨\u200D🎨👩\u200D🎨\n예술가 팔레트\t🎨\n예술적인\t🎨\n\
예스\t👍\uFE0F\n예언\t🥠🔮\n예이\t😃👏\n옛날 방식\t📇\n옛날 회상\t📻\uFE0F\n오\t😐\uFE0F😑🥹🙀5\uFE0F⃣\n오고 있는 경찰차\t🚔\uFE0F\n오고 있는 버스\t🚍\uFE0F\n오고 있는 승용차\t🚘\uFE0F\n오고 있는 자동차\t🚘\uFE0F\n\
오고 있는 택시\t🚖\n오뎅\t🍢🍥\n오뎅꼬치\t🍢\n오두막\t🛖\n오랑우탄\t🦧\n오래된 열쇠\t🗝\uFE0F\n오렌지\t🍊📙\n오렌지색\t🧡🟠🟧🔶🔸\n오렌지색 사각형\t🟧\n오렌지색 원\t🟠\n오렌지색 책\t📙\n\
오렌지색 하트\t🧡\n오르다\t🪜\n오르락내리락\t🪀\n오른손\t🫱\n오른쪽\t🫱👉\uFE0F🤜▶\uFE0F⏯\uFE0F\n오른쪽 모서리가 접힌 문서\t📄\n오른쪽 반달\t🌓\n오른쪽 방향\t🫱🫸\n오른쪽 아래 화살표\t↘\uFE0F\n\
오른쪽 위 화살표\t↗\uFE0F\n오른쪽 화살표\t➡\uFE0F\n오른쪽 화살표 두 개\t⏩\uFE0F\n오른쪽에서\t↩\uFE0F⤴\uFE0F\n오른쪽에서 왼쪽으로 꺾는 화살표\t↩\uFE0F\n오른쪽에서 위로 꺾는 화살표\t⤴\uFE0F\n오른쪽으로\t🫱🫸🔎↪\uFE0F👉\uFE0F📈\n\
오른쪽으로 곡선으로 꺾어지는 화살표\t↪\uFE0F\n오른쪽으로 꺾어지는 좌향 화살표\t↪\uFE0F\n오른쪽으로 밀치는 손\t🫸\n오른쪽으로 상승\t📈\n오른쪽으로 향하는 손등\t🫱\n오른쪽으로 향한 돋보기\t🔎\n\
오른쪽을 가리키는 검지손가락\t👉\uFE0F\n오른쪽을 가리키는 손등\t👉\uFE0F\n오른쪽을 향하는\t🤜\n오른쪽을 향하는 주먹\t🤜\n오른편\t🤜\n오리\t🦆🪿\n오리엔티어링\t🧭\n오마이갓\t😝🫢😵\u200D💫😮😲🙈👀\n\
오소리\t🦡\n오스트레일리아\t🐨🇦🇺\n오스트리아\t🇦🇹\n오이\t🥒\n오징어\t🦑\n오케스트라\t🪈\n오케이\t🆗👍\uFE0F🙆🙆\u200D♂\uFE0F🙆\u200D♀\uFE0F\n오케이 신호\t👌🆗\n오케이 제스처를 하는 사람\t🙆\n\
오케이라는\t🙆🙆\u200D♂\uFE0F🙆\u200D♀\uFE0F\n오케이라는 제스처를 하는 남자\t🙆\u200D♂\uFE0F\n오케이라는 제스처를 하는 사람\t🙆\n오케이라는 제스처를 하는 여자\t🙆\u200D♀\uFE0F\n오케이를 표시한 손\t👌\n오토바이\t🏍\uFE0F🛵\n\
오트밀\t🥣\n오피스\t🏢\n오형\t🅾\uFE0F\n옥수수\t🌽\n옥수수 한 자루\t🌽\n옥토버페스트\t🍺\n온도\t🌡\uFE0F\n온도계\t🌡\uFE0F\n온천\t♨\uFE0F\n올리기 버튼\t🔼\n올리브\t🫒\n올린 엄지\t👍\uFE0F\n올빼미\t🦉\n옮음\t🉑\n\
옳을 가\t🉑\n옴\t🕉\uFE0F\n옷\t🥼👕👗🥻👚👛👜👝\n옷핀\t🧷\n와\t😮\n와우\t🤩😦😧\n와인\t🍾🍷\n와인글라스\t🍷\n와인바\t🍷\n와인병\t🍾\n와인잔\t🍷\n와일드카드\t🃏\n와플\t🧇\n완두콩\t🫛\n\
완두콩 꼬투리\t🫛\n완료\t☑\uFE0F\n완료됨\t✅\uFE0F\n완전 재미있는\t🤣\n완화\t💆\u200D♂\uFE0F💆\u200D♀\uFE0F\n왈리스-푸투나\t🇼🇫\n왕\t🫅👑\n왕관\t👑🫅\n왕관을 쓴 사람\t🫅\n왕눈이\t👽\uFE0F\n왕눈이 눈알\t👀\n\
왕실\t🫅\n왕자\t🤴\n왕자님\t🤴\n왕족\t🫅🤴👑\n외계 괴물\t👾\n외계생명체\t👽\uFE0F\n외계인\t👽\uFE0F👾🛸🔭📡\n외로움\t💔\n왼손\t🫲\n왼쪽\t🫲👈\uFE0F🤛\n왼쪽 말풍선\t🗨\uFE0F\n왼쪽 반달\t🌗\n왼쪽 \
방향\t🫲🫷\n왼쪽 아래 화살표\t↙\uFE0F\n왼쪽 위 화살표\t↖\uFE0F\n왼쪽 화살표\t⬅\uFE0F🔙\n왼쪽 화살표 두 개\t⏪\uFE0F\n왼쪽에 화살표가 있는 휴대전화\t📲\n왼쪽에서 오른쪽으로 꺾는 화살표\t↪\uFE0F\n왼쪽으로 \
곡선으로 꺾어지는 화살표\t↩\uFE0F\n왼쪽으로 꺾어지는 우향 화살표\t↩\uFE0F\n왼쪽으로 밀치는 손\t🫷\n왼쪽으로 향하는 손바닥\t🫲\n왼쪽으로 향한 돋보기\t🔍\uFE0F\n왼쪽을 가리키는 검지손가락\t👈\uFE0F\n\
왼쪽을 가리키는 손등\t👈\uFE0F\n왼쪽을 향하는 주먹\t🤛\n왼편\t🤛\n요가\t🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F\n요기\t🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F\n요동치는 얼굴\t🫨\n요동침\t🫨\n요리\t🍳🍽\uFE0F🍴🔪🏺\n요리사\t🧑\u200D🍳👨\u200D🍳👩\u200D🍳\n\
요리용 칼\t🔪\n요법\t💆\n요요\t🪀\n요정\t🧚🧚\u200D♂\uFE0F🧚\u200D♀\uFE0F🧝🧝\u200D♂\uFE0F🧝\u200D♀\uFE0F\n요정이야기\t💀\n요청\t🙏\n요트\t⛵\uFE0F\n욕\t🤬\n욕설\t🖕\n욕실\t🪥\n욕심\t🤑\n욕조\t🛁🛀\n욕하는\t🤬\n\
욕하는 얼굴\t🤬\n욜로\t😜😝💀⏳\uFE0F🎆\n용\t🐉🐲\n용 얼굴\t🐲\n용기\t🫙\n용띠\t🐲\n용서\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n용접\t🥽\n우는\t😩\n우는 얼굴\t😢\n우롱\t🍵\n우리기\t🫖\n우버\t🚖\n우산\t☂\uFE0F🏖\uFE0F🌂☔\uFE0F⛱\uFE0F\n\
우상향 화살표\t↗\uFE0F\n우승\t🏆\uFE0F\n우아한\t🕺🌹\n우와\t😵\u200D💫\n우울\t🫥\n우울한\t🫥\n우유\t🐮🐄🐐🍼🥛🧋\n우유 한잔\t🥛\n우유부단한\t🧇\n우정\t👭🫂\n우주\t👾🧑\u200D🚀👨\u200D🚀👩\u200D🚀🛰\uFE0F🚀🌑🌒\n\
우주 생명체\t🛸\n우주 침략자\t👾\n우주비행사\t🧑\u200D🚀👨\u200D🚀👩\u200D🚀\n우주생명체\t👾\n우주인\t👨\u200D🚀👩\u200D🚀\n우즈베키스탄\t🇺🇿\n우체국\t🏤🏣📮🚩\n우체통\t📪\uFE0F📮\n우측\t🫱\n우측 \
방향\t🫱\n우크라이나\t🇺🇦\n우편\t📯📧\n우편함\t📮📫\uFE0F📪\uFE0F📬\uFE0F📭\uFE0F\n우하향 화살표\t↘\uFE0F\n우향 화살표\t➡\uFE0F\n우회전\t↪\uFE0F⤵\uFE0F\n우후\t🎉\n운\t🪬🔯\n운동\t💦🙆🏂\uFE0F🏊\uFE0F🏊\u200D♂\uFE0F🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F🛼\n\
운동 선수\t⛹\uFE0F⛹\uFE0F\u200D♂\uFE0F⛹\uFE0F\u200D♀\uFE0F🤾\u200D♀\uFE0F\n운동복\t🎽\n운동복 상의\t🎽\n운동선수\t🤾\n운동화\t👟\n운세\t🔮\n운송\t🚚\n운송 차량\t🚚\n운송 트럭\t🚚\n운송수단\t🛻\n운전\t🚐🚕🚖🚗🚘\uFE0F🚙🚚🚛\n\
울\t🐑🦙\n울고 있는 고양이\t😿\n울고 있는 고양이 얼굴\t😿\n울렁거림\t😟\n울면서 웃음\t😂\n울상\t🙎\n울음\t🥹😢😭\n울컥\t💢\n움라\t🕋\n웁스\t🤭🙊🫗\n웃고 있는\t😃\n웃고 있지만 당황한 \
얼굴\t😅\n웃고 있지만 당황해서 땀 흘리는 얼굴\t😅\n웃는 얼굴\t☺\uFE0F😊😇😏😈\n웃는 얼굴 천사\t😇\n웃으면서 뽀뽀하는 얼굴\t😙\n웃음\t😀😄😆🤣😂☺\uFE0F😹\n웃음 짓는 얼굴\t☺\uFE0F\n웃음기없는\t😐\uFE0F\n\
웃장\t🚪\n워킹\t🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F\n워킹 데드\t🧟🧟\u200D♂\uFE0F🧟\u200D♀\uFE0F\n워터폴로\t🤽🤽\u200D♂\uFE0F🤽\u200D♀\uFE0F\n원\t🛞⏺\uFE0F⭕\uFE0FⓂ\uFE0F🔴🟠🟡🟢\n원 안의 축하 표의문자\t㊗\uFE0F\n원 표시된 비밀 표의문자\t㊙\uFE0F\n\
원 표시된 축하 표의문자\t㊗\uFE0F\n원글자 엠\tⓂ\uFE0F\n원반\t🥏\n원샷\t🍻\n원석\t💎\n원숭이\t🐒🙈🙉🙊🐵🦧\n원숭이 얼굴\t🐵\n원숭이띠\t🐵\n원실\t🛖\n원에 들어있는 m\tⓂ\uFE0F\n원자\t⚛\uFE0F\n원자 기호\t⚛\uFE0F\n\
원장\t📒\n원피스\t👗\n원피스 수영복\t🩱\n월\t🈷\uFE0F\n월귤나무\t🫐\n월드\t🌏\uFE0F\n월드와이드\t🌐\n월병\t🥮\n웨이트 트레이닝\t🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F\n웹\t🕸\uFE0F🌐\n위\t👆\uFE0F\n위가 좁은 빨간색 삼각형\t🔺\n\
위도\t🌐\n위로\t⏫\uFE0F\n위로 버튼\t🆙\n위로 향한 손바닥 두개\t🤲\n위로 화살표\t🔝\n위를 가리키는 검지손가락\t👆\uFE0F\n위생\t🪥\n위성\t📡\n위성 방송\t📡\n위성 안테나\t📡\n위스키\t🥃\n위시본\t🦴\n\
위아래\t🙃↕\uFE0F\n위아래 방향 화살표\t↕\uFE0F\n위쪽\t👆\uFE0F⬆\uFE0F⏫\uFE0F\n위쪽 빨간색 삼각형\t🔺\n위쪽 삼각형\t🔼\n위쪽 삼각형 버튼\t🔼\n위쪽 화살표\t⬆\uFE0F🔝\n위쪽으로\t🔝🆙\n위쪽으로 꺾어지는 우향 \
화살표\t⤴\uFE0F\n위쪽을 가리키는 손\t☝\uFE0F\n위쪽을 가리키는 손등\t👆\uFE0F\n위치 표시\t🚩\n위치 표시 깃발\t🚩\n위험\t⚡\uFE0F☢\uFE0F\n위험한\t💣\uFE0F\n윈도우\t🪟\n윌버\t🐷\n윙크\t😉😜\n윙크하는 얼굴\t😉\n\
윙크하면서\t😜\n윙크하면서 메롱하는 얼굴\t😜\n윙크하면서 혀를 내민 얼굴\t😜\n유골함\t⚱\uFE0F\n유니콘\t🦄\n유니콘 얼굴\t🦄\n유니폼\t🥋\n유대교\t🕍✡\uFE0F🕎🔯\n유대목\t🐨\n유대목 동물\t🦘\n\
유대인\t🕍✡\uFE0F🕎🔯\n유도\t🥋\n유럽\t🌍\uFE0F🏤🏰\n유럽 돈\t💶\n유럽 성\t🏰\n유럽 화폐\t💶\n유럽과 아프리카가 보이는 지구\t🌍\uFE0F\n유령\t👻\n유로\t💶🪙\n유로화\t💶\n유르트\t🛖\n유리\t🔍\uFE0F\n\
유리잔\t🫗\n유모\t👩\u200D🍼🧑\u200D🍼\n유선전화\t☎\uFE0F\n유성\t🌠\n유아\t👶\n유원지\t🎠🎡🎢\n유인원\t🦧\n유전\t🧬\n유전학\t🧬\n유제품\t🧈\n유혹\t😉\n육\t6\uFE0F⃣\n육각 별\t🔯\n육각형 별\t🔯\n육면체\t🏢\n\
육상\t👟\n으르렁거리는\t🦁🐻\n으쓱\t🤷🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n윽\t🙄\n은\t🪙\n은메달\t🥈\n은색\t🩶\n은하\t🌌\n은하수\t🌌\n은행\t🏦💰\uFE0F💵💶💷💸💳\uFE0F💹\n음\t😋🤔☯\uFE0F\n음각 피\t🅿\uFE0F\n음료\t🍼🥛☕\uFE0F🫖🍵🍶🍾🍷\n\
음료 팩\t🧃\n음료수\t🍹🥛\n음메\t🐮🐄\n음미\t😋\n음소거\t🔕🔇\n음소거된 스피커\t🔇\n음수대\t🚰\n음식\t😋🦐🦑🥭🍎🫐🥝🍅\n음식 배달\t🥡\n음식 한 그릇\t🍲\n음악\t🔊🎼🎵🎶🎙\uFE0F🎚\uFE0F🎛\uFE0F🎤\n\
음악 감상\t🎧\uFE0F\n음양\t☯\uFE0F\n음주\t🍷🍺\n음표\t🎵🎼🎶\n음흉한\t😏\n응\t🫡\n응급\t🦺\n응애응애\t👶\n응원\t📣\n의료\t🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F🩻\n의료인\t🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F\n\
의료진\t🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F\n의류\t👣👓\uFE0F👔👕👖👗👘👙\n의문\t🫤❓\uFE0F❔\uFE0F\n의복\t🥻\n의사\t😷🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F🏥🥼💉💊\n의술의 신\t⚕\uFE0F\n의심\t🤨🫤🤷\u200D♂\uFE0F🤷\u200D♀\uFE0F\n\
의심스러운\t😏\n의심하는 얼굴\t🤨\n의자\t🪑💺\n의학\t😷🏥💉🩸💊🩺⚕\uFE0F\n의학 기호\t⚕\uFE0F\n이\t🪥2\uFE0F⃣\n이거\t☝\uFE0F\n이겼다\t😤\n이동\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F🚛\n이동 보조\t🩼\n이두박근\t💪\n\
이득\t🉐\n이등\t🥈\n이따가 봐\t👋\n이럴 수가\t🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n이륙\t🛫\n이를 떠는\t🥶\n이름\t📛\n이름표\t📛\n이리 와\t🫴\n이마에 손\t🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n이메일\t📧✉\uFE0F📨📩📤\uFE0F📥\uFE0F\n\
이발\t💇💈\n이발사\t💈\n이발소\t💈💇\n이발소 기둥\t💈\n이발소 표시\t💈\n이별\t💔🫂\n이별의 고통\t💔\n이별의 아픔\t💔\n이빨\t🦷🧛🧛\u200D♂\uFE0F🧛\u200D♀\uFE0F🦫\n이쁜\t🦋\n이삭\t🌾\n이상한\t😜😶😒\n\
이상함\t😬\n이슬람\t🕌🕋☪\uFE0F\n이어버드\t🎧\uFE0F\n이어져 있는 클립\t🖇\uFE0F\n이어폰\t🎧\uFE0F\n이완\t💆\n이음\t🔗\n이익\t🉐\n이자카야\t🏮\n이전 노래\t⏮\uFE0F\n이전 장면\t⏮\uFE0F\n이전 트랙\t⏮\uFE0F\n이전 \
트랙 버튼\t⏮\uFE0F\n이탈리안\t🍝\n이파리\t🍁🍂\n익살스러운\t🤪\n익살스러운 얼굴\t🤪\n인간\t👱\n인공 기관\t🦿\n인공 다리\t🦿\n인공 팔\t🦾\n인공위성\t🛰\uFE0F\n인내\t🤌\n인내하는 얼굴\t😣\n인덱스\t👈\uFE0F👉\uFE0F👆\uFE0F☝\uFE0F🗂\uFE0F📇\n\
인도\t🪷\n인도네시아\t🇮🇩\n인디고\t🪻\n인사\t🫡🖐\uFE0F\n인상\t💹\n인쇄기\t🖨\uFE0F\n인어\t🧜🧜\u200D♂\uFE0F🧜\u200D♀\uFE0F\n인터넷\t🌐🛜\n인터넷 전화\t📞\n인테러뱅\t⁉\uFE0F\n인형\t🎎🪆\n일\t🏢1\uFE0F⃣\n일곱 \
시\t🕖\uFE0F\n일곱 시 반\t🕢\uFE0F\n일등\t🥇\n일몰\t🌇🌆\n일본\t👹👺🍙🍡🗾🏣🏯🎋\n일본 기모노\t👘\n일본 돈\t💴\n일본 성\t🏯\n일본 신사\t⛩\uFE0F\n일본 우체국\t🏣\n일본 인형\t🎎\n일본 장식\t🎍\n\
일본 지도\t🗾\n일본 초보운전 표시\t🔰\n일본 초보운전자 심볼\t🔰\n일본 화폐\t💴\n일본식 등\t🏮\n일본식 선술집\t🏮\n일본어\t🈁🈂\uFE0F🈷\uFE0F🈶🈯\uFE0F🉐🈹🈚\uFE0F\n일본어 \"가능\" 버튼\t🉑\n일본어 \
\"금지\" 버튼\t🈲\n일본어 \"무료 아님\" 버튼\t🈶\n일본어 \"무료\" 버튼\t🈚\uFE0F\n일본어 \"봉사료\" 버튼\t🈂\uFE0F\n일본어 \"비밀\" 버튼\t㊙\uFE0F\n일본어 \"비어 있음\" 버튼\t🈳\n일본어 \"빈방없음\" 버튼\t🈵\n\
일본어 \"신청\" 버튼\t🈸\n일본어 \"여기\" 버튼\t🈁\n일본어 \"영업 중\" 버튼\t🈺\n일본어 \"예약\" 버튼\t🈯\uFE0F\n일본어 \"월간\" 버튼\t🈷\uFE0F\n일본어 \"축하\" 버튼\t㊗\uFE0F\n일본어 \"할인\" 버튼\t🉐🈹\n\
일본어 \"합격\" 버튼\t🈴\n일시 정지\t⏯\uFE0F⏸\uFE0F\n일시 정지 버튼\t⏸\uFE0F\n일식\t🍣\n일자\t🪛\n일정\t📅📆\n일출\t🌅🌄\n임산부\t🤰\n임신\t👶🤰🫃🫄\n임신부\t🤰\n임신한\t🫃🫄\n임신한 남자\t🫃\n\
임신한 사람\t🫄\n입\t👄😃😄🤑🤐😦😰😺\n입 꾹\t😶\n입 다문\t🤐\n입 벌리고 미소\t😆\n입 벌리고 불쾌한 얼굴\t😦\n입 벌리고 웃는 눈웃음 얼굴\t😄\n입 벌리고 웃는 얼굴\t😃\n입 벌리고 찌푸린 \
얼굴\t😦\n입 없음\t😶\n입김\t😮\u200D💨\n입다물어\t🤌\n입력\t🔡🔢🔣\n입벌리고 활짝 웃는 고양이\t😺\n입벌린 얼굴\t😮\n입벌림\t😮\n입술\t💋👄\n입술을 깨물고 있는 입\t🫦\n입술을 내민 얼굴\t😗\n\
입에 돈을 물고 있는 얼굴\t🤑\n입을 가리고 웃는 얼굴\t🤭\n입을 막고 있는 원숭이\t🙊\n입이 없는 얼굴\t😶\n입이 한쪽으로 올라간 얼굴\t🫤\n입장\t🎟\uFE0F🎫\n입장 티켓\t🎟\uFE0F\n있을 유\t🈶\n있음\t🈶\n\
잉어\t🎏\n잉어 모양 깃발\t🎏\n잉크\t🔏\n잊어버린\t😮\n잎\t🌿🍀🍁🍂🍃🔰\n잎사귀\t🌿🍁🍂\n자\t📏📐\n자격증\t🪪\n자고 있는 얼굴\t😴\n자고 있음\t💤\n자기부상\t🚟\n자기부상 열차\t🚟\n\
자는 시간\t😴\n자는 얼굴\t😴\n자는 중\t💤\n자동차\t🚗🚕🚘\uFE0F🛻🛞\n자동화\t🏧\n자라다\t🪴\n자랑\t🥲\n자랑스러움\t🥹\n자력\t🧲\n자르기\t✂\uFE0F🪚\n자리\t💺\n자매\t👭\n자물쇠\t🔒\uFE0F🔓\uFE0F🔏🔐🗝\uFE0F\n\
자물쇠와 열쇠\t🔐\n자물쇠와 펜\t🔏\n자비\t🥺\n자비를 구하는\t🥺\n자석\t🧲🧭\n자수\t🪡\n자신 있는\t💯\n자연\t🐌🐝🐞🌋🗻🌅🌈⚡\uFE0F\n자오선\t🌐\n자오선 지구\t🌐\n자욱한 안개\t🌁\n자유\t🗽🆓\n\
자유 신호\t🆓\n자유의 여신상\t🗽\n자유투\t⛹\uFE0F⛹\uFE0F\u200D♂\uFE0F⛹\uFE0F\u200D♀\uFE0F\n자유형\t🏊\uFE0F🏊\u200D♂\uFE0F\n자전거\t🚲\uFE0F🚴🚴\u200D♂\uFE0F🚴\u200D♀\uFE0F🚵🚵\u200D♂\uFE0F🚵\u200D♀\uFE0F🚳\n자전거 금지\t🚳\n자전거 선수\t🚴🚴\u200D♂\uFE0F\n\
자전거 자물쇠\t🔐\n자전거 주행\t🚴🚴\u200D♂\uFE0F\n자전거 주행 금지\t🚳\n자전거 타는 남자\t🚴\u200D♂\uFE0F🚵\u200D♂\uFE0F\n자전거 타는 사람\t🚴🚵\n자전거 타는 여자\t🚴\u200D♀\uFE0F\n자켓\t🥼\n작은\t🦐🫘\n작은 \
검은색 사각형\t▪\uFE0F\n작은 구름 뒤의 태양\t🌤\uFE0F\n작은 병\t🫙\n작은 주황색 마름모\t🔸\n작은 파란색 마름모\t🔹\n작은 흰색 사각형\t▫\uFE0F\n작품\t🖼\uFE0F\n잔\t🍶🥂\n잘 가\t🫂\n잘 모르겠음\t🤷\n잘 \
시간\t🥱🛌\n잘가\t👋\n잘자\t😴🥱💤🛌\n잘했어\t👏\n잠\t😪😴🛌🏨🛏\uFE0F\n잠금\t🔒\uFE0F🔐\n잠금풀림\t🔓\uFE0F\n잠금해제\t🔓\uFE0F🔑\n잡기\t🫴🤾\u200D♀\uFE0F\n잡다\t🫱\n장갑\t🧤\n장기\t🫀🫁\n장난감\t🪀🧸\n\
장난기 있는\t🦝\n장난꾸러기\t🦦\n장난스러운\t🤪\n장난스러운 눈\t🤪\n장례식\t⚰\uFE0F⚱\uFE0F\n장미\t🏵\uFE0F\n장미 모양\t🏵\uFE0F\n장미꽃\t🌹\n장보기\t🛒\n장부\t📒\n장비\t🔫⛏\uFE0F⚒\uFE0F🛠\uFE0F🏹🪚🪛🔭\n\
장식\t🪴🎍\n장애\t🩼♿\uFE0F\n장애인\t♿\uFE0F\n장치\t🔬\n재\t⚱\uFE0F\n재건축\t👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F\n재능\t💃🕺\n재단\t🪡\n재목\t🪵\n재미없어 하는 얼굴\t😒\n재미있는\t😜\n재봉 바늘\t🪡\n재생\t▶\uFE0F⏯\uFE0F\n\
재생 또는 일시 정지 버튼\t⏯\uFE0F\n재생 버튼\t▶\uFE0F\n재주넘기\t🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n재즈 핸드\t👐\n재채기\t🤧😫\n재채기하는\t🤧\n재채기하는 얼굴\t🤧\n재킷\t🧥\n재활용\t♻\uFE0F\n재활용 표시\t♻\uFE0F\n\
잭\t🎃\n잭오랜턴\t🎃\n잽\t⚡\uFE0F\n저 알아요\t🙋\n저글\t🤹🤹\u200D♂\uFE0F🤹\u200D♀\uFE0F\n저글링\t🤹🤹\u200D♂\uFE0F🤹\u200D♀\uFE0F\n저글링하는\t🤹🤹\u200D♂\uFE0F🤹\u200D♀\uFE0F\n저글링하는 남자\t🤹\u200D♂\uFE0F\n저글링하는 사람\t🤹\n\
저글링하는 여자\t🤹\u200D♀\uFE0F\n저녁\t🌆\n저녁식사\t🐟\uFE0F🍽\uFE0F🍴\n저리 가\t🫳\n저요\t🙋🙋\u200D♂\uFE0F🙋\u200D♀\uFE0F\n저울\t🧑\u200D⚖\uFE0F👨\u200D⚖\uFE0F👩\u200D⚖\uFE0F⚖\uFE0F♎\uFE0F\n저작권\t©\uFE0F\n저장\t🫙\n적은 양을 나타내는 \
손\t🤏\n전갈\t🦂♏\uFE0F\n전갈자리\t♏\uFE0F🦂\n전곡 반복 재생\t🔁\n전구\t💡\n전기\t🚃⚡\uFE0F🪫🔌💡🔦\n전기 기사\t🧑\u200D🔧👨\u200D🔧👩\u200D🔧\n전기 플러그\t🔌\n전동\t🛵\n전동 휠체어\t🦼🧑\u200D🦼\n전동 \
휠체어를 탄 남자\t👨\u200D🦼\n전동 휠체어를 탄 사람\t🧑\u200D🦼\n전동 휠체어를 탄 여자\t👩\u200D🦼\n전등\t🔦🛋\uFE0F\n전력\t⚡\uFE0F\n전망\t🪟\n전문가\t🤓👨\u200D💻👩\u200D💻\n전사\t🪖\n전설\t🧝🧝\u200D♂\uFE0F🧝\u200D♀\uFE0F\n\
전송된 이메일\t📩\n전송된 편지\t📩\n전압\t⚡\uFE0F\n전원 없음\t🪫\n전원이 꺼진 휴대전화\t📴\n전쟁\t🥷🪖\n전차\t🚊\n전차 차량\t🚋\n전철\t🚃🚇\uFE0F\n전철역\t🚉\n전체\t🈴\n전통적인 십자가\t☦\uFE0F\n\
전투\t🤼\n전투원\t🥷\n전화\t🤙📱☎\uFE0F📞📵📶\n전화 사용금지\t📵\n전화기\t☎\uFE0F📞📳📴\n전화를 걸라는 손 모양\t🤙\n절\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n절규하는 고양이 얼굴\t🙀\n절대 안 돼\t🙅\n\
절레절레\t😒\n절친\t👭\n절하는 남자\t🙇\u200D♂\uFE0F\n절하는 사람\t🙇\n절하는 여자\t🙇\u200D♀\uFE0F\n젊은\t👦\n젊음\t👧\n점\t🦒\n점수\t💯\n점심식사\t🍴\n점이 있는 육각 별\t🔯\n점이 찍힌 다이아몬드 \
모양\t💠\n점이 찍힌 마름모\t💠\n점점 기울어가는\t🌖\n점점 작아지는\t🌘\n점프\t🦘\n접근\t♿\uFE0F\n접근성\t🦾🦿🦻🧏🧑\u200D🦯👨\u200D🦯👩\u200D🦯🧑\u200D🦼\n접시\t🍽\uFE0F📡\n접시저울\t⚖\uFE0F\n접이식 \
손 부채\t🪭\n접힌 우산\t🌂\n젓가락\t🥢🍜🥡\n정각\t🕛\uFE0F🕐\uFE0F🕑\uFE0F🕒\uFE0F🕓\uFE0F🕔\uFE0F🕕\uFE0F🕖\uFE0F\n정교회 십자가\t☦\uFE0F\n정답\t🟰\n정령\t🧞🧞\u200D♂\uFE0F🧞\u200D♀\uFE0F\n정류\t⚗\uFE0F\n정류장\t🚏\n정면을 향해 \
날개를 편 병아리\t🐥\n정보\t💁📰ℹ\uFE0F\n정보 출처\tℹ\uFE0F\n정비공\t🧑\u200D🔧👨\u200D🔧👩\u200D🔧🧰\n정색하는 얼굴\t😐\uFE0F\n정신이 나간\t🤪\n정신이 없는\t😕\n정원\t🐌🐛🐜🏡\n정원사\t👨\u200D🌾👩\u200D🌾\n\
정원이 있는 주택\t🏡\n정원이 있는 집\t🏡\n정의\t🧑\u200D⚖\uFE0F👨\u200D⚖\uFE0F👩\u200D⚖\uFE0F🦸🦸\u200D♂\uFE0F🦸\u200D♀\uFE0F⚖\uFE0F♎\uFE0F\n정장\t🕴\uFE0F\n정좌\t🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F\n정중함\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n정지\t🖐\uFE0F⏸\uFE0F⏹\uFE0F\n\
정지 버튼\t⏹\uFE0F\n정지 신호\t🚥🚦\n정착\t🏠\uFE0F🏡\n정화\t⚗\uFE0F\n젖먹이\t🍼\n젖병\t🍼\n젖소\t🐄\n젖힌 손\t💁\u200D♂\uFE0F💁\u200D♀\uFE0F\n제과점\t🍭\n제발\t🥹🙏\n제비꽃\t🪻\n제스처\t🙈🙉🙊🙌🙍🙍\u200D♂\uFE0F🙍\u200D♀\uFE0F🙎\n\
제안\t🫴\n제외\t🙅\n제트\t✈\uFE0F\n젠더퀴어\t🌈🏳\uFE0F\u200D🌈\n젤리\t🪼\n조각\t🍕🧩\n조각 케익\t🍰\n조각케이크\t🍰\n조각퍼즐\t🧩\n조개껍데기\t🐚\n조금\t🤏\n조끼\t🦺\n조류\t🐓🐣🐤🐦\uFE0F🐧🕊\uFE0F🦅🦆\n\
조류학\t🐦\uFE0F\n조리\t🩴\n조립\t👩\u200D🏭\n조립공\t🧑\u200D🏭👨\u200D🏭👩\u200D🏭\n조미료\t🧄🧂\n조소\t💁\n조용\t🤫\n조용한\t😶🙊🔇🔕\n조이스틱\t🕹\uFE0F\n조작 레버\t🎛\uFE0F\n조종대\t🕹\uFE0F\n조커\t🃏\n\
족적\t👣\n존경\t🫡\n졸고 있는 얼굴\t😴\n졸린\t😩\n졸린 얼굴\t😪\n졸림\t💤😪\n졸업\t👨\u200D🎓👩\u200D🎓🎓\uFE0F\n졸업 모자\t🎓\uFE0F\n졸업생\t🎓\uFE0F\n졸업식\t🧑\u200D🎓👨\u200D🎓👩\u200D🎓🎓\uFE0F\n좀비\t🧟🧟\u200D♂\uFE0F🧟\u200D♀\uFE0F\n\
종\t🔔🎐\n종교\t⛪\uFE0F🕌🕍⛩\uFE0F🕋📿🛐🕉\uFE0F\n종료\t🔚\n종이\t✂\uFE0F\n종이 수건\t🧻\n종이 클립\t📎\n종이 타월\t🧻\n좋다\t🆗\n좋아\t😃👌👍\uFE0F🙆\u200D♂\uFE0F🙆\u200D♀\uFE0F🆗\n좋아요\t👍\uFE0F\n좋아해\t🩷\n\
좋은 밤\t💖\n좋지 않아\t👎\uFE0F\n좌상향 화살표\t↖\uFE0F\n좌석\t💺🪑\n좌우\t↔\uFE0F\n좌우 방향 화살표\t↔\uFE0F\n좌우향 화살표\t↔\uFE0F\n좌절\t🫥😠🙍\n좌절함\t😖\n좌측\t🫲\n좌측 방향\t🫲\n좌하향 화살표\t↙\uFE0F\n\
좌향 화살표\t⬅\uFE0F\n좌회전\t↩\uFE0F⤴\uFE0F\n주둥이\t🐽\n주르륵\t🤤\n주말\t👕👖\n주머니\t💰\uFE0F\n주먹\t✊\uFE0F👊🤛🤜\n주먹 전면\t👊\n주먹밥\t🍘\n주먹을 꽉진\t👊\n주먹을 든\t✊\uFE0F\n주문\t🧙🧙\u200D♂\uFE0F🧙\u200D♀\uFE0F\n\
주방용품\t🥄\n주방장\t🧑\u200D🍳👨\u200D🍳👩\u200D🍳\n주사 바늘\t💉\n주사기\t💉\n주사위\t🎲\n주스\t🥤🧃\n주유소\t⛽\uFE0F\n주의\t⚠\uFE0F☢\uFE0F\n주차\t🅿\uFE0F\n주차 표시\t🅿\uFE0F\n주차장\t🅿\uFE0F\n주택\t🏘\uFE0F🏚\uFE0F🏠\uFE0F🏡\n\
주택 개조\t🔨🔩\n주택 건물\t🏘\uFE0F\n주택 수리\t🏚\uFE0F🏠\uFE0F🏡🔨🔧🔩\n주파수\t📲\n주판\t🧮\n주황색\t🔶🔸\n주황색 책\t📙\n주황색 하트\t🧡\n죽\t🥣\n죽은\t😔☠\uFE0F⚰\uFE0F\n죽음\t😐\uFE0F😑😵💀☠\uFE0F⚰\uFE0F🪦⚱\uFE0F\n\
준우승\t🥈\n줄무늬\t🦓\n줍다\t🫳\n중각 작은 검은색 사각형\t◾\uFE0F\n중간 검은색 사각형\t◼\uFE0F\n중간 작은 흰색 사각형\t◽\uFE0F\n중간 흰색 사각형\t◻\uFE0F\n중간크기 검은색 사각형\t◼\uFE0F\n중국 전통 모자를 \
쓰고 있는 남자\t👲\n중국 전통 모자를 쓴 남자\t👲\n중국어\t㊗\uFE0F㊙\uFE0F\n중단\t⏹\uFE0F\n중요 열쇠\t🔑\n중지\t🖕🤞⏹\uFE0F\n쥐\t🐀🐭🐁\n쥐 얼굴\t🐭\n쥐덫\t🪤\n쥐띠\t🐭\n쥬스 팩\t🧃\n즐거워하는\t🙋\n\
즐거워하는 사람\t🙋\n증기\t🚂\n증류\t⚗\uFE0F\n증류기\t⚗\uFE0F\n증빙\t🧾\n지갑\t👛👜\n지겨워\t💅\n지구\t🌍\uFE0F🌎\uFE0F🌏\uFE0F🌐\n지구본\t🌍\uFE0F🌎\uFE0F🌏\uFE0F\n지금 말고\t😥\n지난 시절\t📷\uFE0F📹\uFE0F\n지느러미\t🐬\n\
지니\t🧞🧞\u200D♂\uFE0F🧞\u200D♀\uFE0F\n지도\t🗺\uFE0F🗾📍\n지렁이\t🪱\n지루한\t😔🪴\n지루함\t😒🥱\n지루해하는\t😒\n지루해하는 얼굴\t😒\n지불\t💰\uFE0F💳\uFE0F💲\n지식\t📖📚\uFE0F\n지압\t💆\u200D♂\uFE0F💆\u200D♀\uFE0F\n\
지적인\t🧠\n지진\t🫨\n지친\t😮\u200D💨\n지친 얼굴\t😩\n지침\t😩\n지칭\t🈯\uFE0F\n지팡이\t🪄🦯🩼\n지팡이를 든 남자\t👨\u200D🦯\n지팡이를 든 남자 시각장애인\t👨\u200D🦯\n지팡이를 든 사람\t🧑\u200D🦯\n\
지팡이를 든 여자\t👩\u200D🦯\n지팡이를 든 여자 시각장애인\t👩\u200D🦯\n지퍼\t🤐\n지퍼로 입을 잠근 얼굴\t🤐\n지폐\t💴💵💶💷💸\n지프\t🚙\n지프차\t🚙\n지하철\t🚇\uFE0F\n지하철역\t🚉\n지휘봉\t🪄\n\
직각\t📏\n직선자\t📏\n직소\t🧩\n직소퍼즐\t🧩\n직원\t🧑\u200D🏭👨\u200D🏭👩\u200D🏭⚕\uFE0F\n직장인\t👔\n직전 트랙\t⏮\uFE0F\n진\t👖\n진동\t📳\n진동 모드\t📳\n진료\t🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F\n진리\t☸\uFE0F\n\
진리의 수레바퀴\t☸\uFE0F\n진실\t💯\n진심\t💁\n진입 금지\t⛔\uFE0F\n진입 금지 표시\t⛔\uFE0F🚫\n진정\t🤌\n진주\t🦪🫧\n진주같은\t🦷\n진짜\t💯\n진짜 심장\t🫀\n진짜 웃겨\t💀\n진한 나누기 표시\t➗\uFE0F\n진한 \
달러 표시\t💲\n진한 빼기 표시\t➖\uFE0F\n진한 체크 표시\t✔\uFE0F\n진한 체크표시\t✔\uFE0F\n진행된다는\t🔜\n진화\t🧬🧯\n질문\t🤌🙋⁉\uFE0F❓\uFE0F❔\uFE0F\n질병\t🪰\n질주\t🏃🏃\u200D♂\uFE0F🏃\u200D♀\uFE0F\n질투\t😐\uFE0F😒\n\
짐\t🧳🛄🛅\n짐 찾는 곳\t🛄\n짐싸기\t🧳🛃🛄\n집\t🏠\uFE0F🪴🪹🛖🏘\uFE0F🏚\uFE0F\n집게발\t🦞\n집다\t🫳\n집사\t🐈\uFE0F\n집중하는\t😣\n징그러운\t🪳\n징징거림\t🙎\n짜증\t🙍🤦🤦\u200D♂\uFE0F🤦\u200D♀\uFE0F\n짜증난\t😒\n\
짜증남\t😖\n짝꿍\t👯👯\u200D♀\uFE0F\n짝짝이 눈\t🥴\n짠\t🧂🍻🥂🎉\n짠 하는 맥주잔\t🍻\n쪼개기\t🪓\n쪼옥\t💋\n쪽\t💋\n쫙 편 손바닥\t🖐\uFE0F\n찌\t✌\uFE0F\n찌개\t🥘🍲\n찌르다\t🫵\n찌푸린 남자\t🙍\u200D♂\uFE0F\n\
찌푸린 사람\t🙍🙍\u200D♂\uFE0F🙍\u200D♀\uFE0F\n찌푸린 얼굴\t😬😦\n찌푸린 여자\t🙍\u200D♀\uFE0F\n찌푸림\t🙍\u200D♂\uFE0F🙍\u200D♀\uFE0F🙎\n찐 고구마\t🍠\n찡그린\t😕\n찡그린 얼굴\t☹\uFE0F🙁\n찡그림\t😬🙁☹\uFE0F🙍\u200D♂\uFE0F🙍\u200D♀\uFE0F🙎\n\
차\t🍵☕\uFE0F🫖🧋🧉🚃🚞🚋\n차가운\t🧊\n차단\t🈲\n차량\t🚗🚜\n차려입은\t👗\n차려입음\t👖\n차트\t💹📉📊\n찰 만\t🈵\n참선\t🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F\n참아내는 얼굴\t😣\n찹\t🥩\n찻잔\t🍵\n\
찻주전자\t🫖\n찻집\t🍵\n창\t🪟🔱\n창문\t🪟\n창틀\t🪟\n채소\t🍈🍅🍆🥔🥕🫑🥒🫛\n책\t📕📖📗📘📙📚\uFE0F\n책 여러 권\t📚\uFE0F\n책가방\t🎒\n책갈피\t🔖\n챔스\t🏆\uFE0F\n챔피언십\t⛹\uFE0F⛹\uFE0F\u200D♂\uFE0F⛹\uFE0F\u200D♀\uFE0F\n\
챔피온\t🏆\uFE0F\n챙 넓은 모자\t👒\n처녀\t♍\uFE0F\n처녀자리\t♍\uFE0F\n천도복숭아\t🍊\n천문학\t⭐\uFE0F\n천사\t👼🪽\n천사같은\t😇\n천사고리가\t😇\n천사고리가 있는 얼굴\t😇\n천상의\t🪽\n천연\t🫚\n천칭\t♎\uFE0F\n\
천칭자리\t♎\uFE0F⚖\uFE0F\n철도\t🚃🚄🚅🚆🚉🛤\uFE0F🚟\n철도 선로\t🛤\uFE0F\n철도 차량\t🚃\n철월\t🌔\n철인 3종 경기\t🏊\uFE0F🏊\u200D♂\uFE0F\n청각 장애가 있는 사람\t🧏\n청각장애\t🦻🧏🧏\u200D♂\uFE0F🧏\u200D♀\uFE0F\n청각장애가\t🧏\u200D♂\uFE0F🧏\u200D♀\uFE0F\n\
청각장애가 있는 남자\t🧏\u200D♂\uFE0F\n청각장애가 있는 여자\t🧏\u200D♀\uFE0F\n청각장애인\t🧏\n청경채\t🥬\n청구\t🧾\n청력\t🧏\n청록색\t🩵\n청바지\t👖\n청소\t🧹🫧🧽\n청진기\t🩺\n체리\t🍒\n체스 말\t♟\uFE0F\n\
체스 폰\t♟\uFE0F\n체온계\t🤒\n체온계를 물고 있는 얼굴\t🤒\n체인\t⛓\uFE0F\n체조\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n체취\t👃\n체크\t✅\uFE0F☑\uFE0F✔\uFE0F\n체크 무늬\t🏁\n체크 무늬 깃발\t🏁\n체크 표시\t✔\uFE0F✅\uFE0F\n체크 \
표시 버튼\t✅\uFE0F\n체크박스\t☑\uFE0F\n체크상자\t☑\uFE0F\n체크완료\t☑\uFE0F\n체크인\t🛫🛄\n체크표시\t✔\uFE0F\n체크표시된\t☑\uFE0F\n체크표시된 투표란\t☑\uFE0F\n초능력\t🦸🦸\u200D♂\uFE0F🦸\u200D♀\uFE0F🦹🦹\u200D♂\uFE0F🦹\u200D♀\uFE0F\n\
초록 사과\t🍏\n초록 상자 안 엑스 표시\t❎\uFE0F\n초록색\t🍏🔰\n초록색 책\t📗\n초록색 하트\t💚\n초밥\t🍣\n초보\t🔰\n초보운전자\t🔰\n초보자\t🔰\n초승달\t🌙🌑🌘☪\uFE0F\n초승달 모양 롤\t🥐\n초승달 \
상현\t🌒\n초승달과 별\t☪\uFE0F\n초식 공룡\t🦕\n초인\t🦸🦹🦹\u200D♂\uFE0F🦹\u200D♀\uFE0F\n초조함\t🫦\n초집중\t😣\n초코\t🍫\n초코 도넛\t🍩\n초코 쿠키\t🍪\n초코바\t🍫\n초코칩 쿠키\t🍪\n초콜렛\t🍫\n초콜렛 \
칩\t🍪\n초콜릿\t🫕\n촉수\t🪼\n촛대\t🕎\n총\t🔫\n총명\t🤓\n촬영\t🎥\n최고\t👍\uFE0F\n최고점\t💯\n최신 과학 기술 전문가\t👨\u200D💻👩\u200D💻\n최악\t👎\uFE0F\n추모\t🎗\uFE0F\n추모 리본\t🎗\uFE0F\n추세\t💹📈📉\n\
추수감사절\t🦃\n추운\t🥶😰\n추움\t🌨\uFE0F\n추워하는 얼굴\t🥶\n추위\t🏔\uFE0F❄\uFE0F☃\uFE0F⛄\uFE0F💧🧣\n추출\t⏏\uFE0F\n축구\t⚽\uFE0F🏈\n축구공\t⚽\uFE0F\n축복\t🙏⛪\uFE0F\n축제\t💃🕺🥮🎎\n축하\t🥳👏🙌🤶🎂🥂🎄🎆\n\
출발\t🛫\n출입국 심사\t🛂\n춤\t💃🕺🪩🪭🩰🪇\n춤추는 남자\t🕺\n춤추는 여자\t💃\n충격\t🤭🫢🫨🤯😮😲\n충격받은\t🤯😱\n충격적\t😳\n충돌\t💥\n취소\t✖\uFE0F\n취한\t🥴\n치과\t🦷\n치과의사\t😬😷🦷\n\
치료\t💆💉\n치아\t😀😃😁🦷\n치유\t❤\uFE0F\u200D🩹\n치즈\t🧀🍕🫕🪤\n치즈 덩어리\t🧀\n치즈 조각\t🧀\n치킨\t🐔🍗\n칙칙폭폭\t🚆\n친구\t👨👨\u200D🦰👨\u200D🦱👨\u200D🦳👨\u200D🦲👭👫👬\n친구들\t👭👬👥\n\
친한\t👭\n칠\t7\uFE0F⃣\n칠면조\t🦃🍗\n침\t🤤🪼\n침 흘리는 얼굴\t🤤\n침대\t🛏\uFE0F😴🛌\n침대에 누운 사람\t🛌\n침흘리기\t🤤\n칫솔\t🪥\n칭찬\t🙌\n카\t🛞\n카누\t🛶🚣🚣\u200D♂\uFE0F\n카드\t♠\uFE0F♦\uFE0F🃏🎴💳\uFE0F🗂\uFE0F📇🗃\uFE0F\n\
카드 게임\t♥\uFE0F♣\uFE0F\n카드 색인 파일\t🗂\uFE0F\n카드 인덱스\t📇\n카드 파일 상자\t🗃\uFE0F\n카레\t🍛\n카레라이스\t🍛\n카레밥\t🍛\n카메라\t📷\uFE0F🤳🎥📸📹\uFE0F\n카바\t🕋\n카보베르데\t🇨🇻\n카부스\t🚂\n\
카우걸\t🤠\n카우보이\t🤠\n카우보이 모자 쓴 얼굴\t🤠\n카우치\t🛋\uFE0F\n카자흐스탄\t🇰🇿\n카지노\t🎰\n카타카나\t🈁🈂\uFE0F\n카트\t🛒\n카페\t☕\uFE0F\n카페인\t☕\uFE0F\n칵테일\t🍸\uFE0F\n칵테일글라스\t🍸\uFE0F\n\
칵테일바\t🍸\uFE0F\n칵테일잔\t🍸\uFE0F\n칸다\t🪯\n칸탈루프\t🍈\n칼\t🤺🗡\uFE0F\n칼라\t👕👚\n칼사\t🪯\n캐디\t🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F\n캐비닛\t🗄\uFE0F\n캐서롤\t🥘\n캐주얼\t👖\n캔\t🥫\n캔들\t🕯\uFE0F\n캔디\t🍫🍬🍭🪅\n\
캘린더\t📅📆🗓\uFE0F\n캠코더\t📹\uFE0F\n캠프\t⛺\uFE0F\n캠핑\t🏕\uFE0F⛺\uFE0F🥾\n캡\t🧢\n캥거루\t🦘\n커뮤니케이션\t📢📱📞📟\uFE0F📠📩📦\uFE0F📶\n커스타드\t🍮\n커스타드 푸딩\t🍮\n커지는 마음\t💗\n커지는 \
하트\t💗\n커플\t🧑\u200D🤝\u200D🧑👫👬💏👩\u200D❤\uFE0F\u200D💋\u200D👨👨\u200D❤\uFE0F\u200D💋\u200D👨👩\u200D❤\uFE0F\u200D💋\u200D👩💑\n커피\t☕\uFE0F\n컨트롤\t🎛\uFE0F\n컨트롤 레버\t🎛\uFE0F\n컨트롤러\t🎮\uFE0F\n컬링\t🥌\n컬링 스톤\t🥌\n\
컴퓨터\t🧑\u200D💻👨\u200D💻👩\u200D💻💻\uFE0F🖥\uFE0F🖨\uFE0F⌨\uFE0F🖱\uFE0F\n컴퓨터 마우스\t🖱\uFE0F\n컵\t🍵\n컵케이크\t🧁\n케밥\t🥙🍢\n케어\t💅\n케이블\t🚠\n케이블카\t🚡🚟🚠\n케이스\t🛅\n케이크\t🎂🍰\n케이티엑스\t🚄🚅\n\
케일\t🥬\n켄터키 더비\t🐎\n켜짐\t🔛\n켜짐!\t🔛\n코\t👃🥸🐽\n코끼리\t🐘\n코드\t🪢\n코딩\t🧑\u200D💻👨\u200D💻👩\u200D💻\n코딩하는 사람\t🧑\u200D💻👨\u200D💻👩\u200D💻\n코럴\t🪸\n코르크\t🍾\n코르크가 \
튀어나오고 있는 병\t🍾\n코믹\t💩💥💫💦💨💤💪💧\n코바늘\t🧶\n코뿔소\t🦏\n코스메틱\t💄\n코스타리카\t🇨🇷\n코스터\t🎢\n코스프레\t🧛🧛\u200D♂\uFE0F🧛\u200D♀\uFE0F\n코알라\t🐨\n코인\t🪙\n코주부 \
도깨비\t👺\n코주부 도깨비 가면\t👺\n코코\t🈁\n코코넛\t🥥\n코트\t🧥\n코트디부아르\t🇨🇮\n콘\t🌽\n콘 아이스크림\t🍦\n콘서티나\t🪗\n콘지\t🥣\n콜라다\t🍍\n콜라주\t📌\n콤프레셔\t🗜\uFE0F\n콥터\t🚁\n\
콧수염\t🥸\n콩\t🫘🫛\n콩가\t🪘\n콩고-브라자빌\t🇨🇬\n콩고-킨샤사\t🇨🇩\n콩과\t🫛\n콩류\t🫘\n콩팥\t🫘\n콸콸\t🐳\n쾅\t💥👊🎆🎇\n쾌속정\t🚤\n쿠키\t🍪\n쿨\t🆒\n쿨 신호\t🆒\n쿨쿨\t💤\n쿨쿨쿨\t😴🥱🛌\n\
퀴어\t👬🏳\uFE0F\u200D🌈\n퀸\t🫅\n큐피드\t💘\n크게\t🔊📢\n크고 진한 동그라미\t⭕\uFE0F\n크라운\t🫅\n크래인\t🏗\uFE0F\n크래커\t🍘\n크랩\t🦀\n크레용\t🖍\uFE0F\n크레파스\t🖍\uFE0F\n크레페\t🥞\n크로스\t🤞\n크로아티아\t🇭🇷\n\
크로커다일\t🐊\n크루아상\t🥐\n크루즈\t🚣🚣\u200D♂\uFE0F🚣\u200D♀\uFE0F\n크리스마스\t🎅🤶🧑\u200D🎄🎄🎁🌲\n크리스마스 트리\t🎄🌲\n크리스마스섬\t🇨🇽\n크리스찬\t⛪\uFE0F✝\uFE0F\n크리스천\t☦\uFE0F\n크리켓\t🏏\n\
크림\t🍦🍨\n큭큭거리는\t🤭\n큰\t🦣\n큰 검은색 사각형\t⬛\uFE0F\n큰 고양이과 동물\t🐅🐆\n큰 구름 뒤의 태양\t🌥\uFE0F\n큰 눈\t🥺\n큰 빨간 원\t🔴\n큰 새\t🦤\n큰 주황색 마름모\t🔶\n큰 파란 원\t🔵\n\
큰 파란색 마름모\t🔷\n큰 흰색 사각형\t⬜\uFE0F\n큰까마귀\t🐦\u200D⬛\n큰절\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n클라이밍\t🧗🧗\u200D♂\uFE0F🧗\u200D♀\uFE0F\n클라이밍하는\t🧗🧗\u200D♂\uFE0F🧗\u200D♀\uFE0F\n클라이밍하는 남자\t🧗\u200D♂\uFE0F\n\
클라이밍하는 사람\t🧗\n클라이밍하는 여자\t🧗\u200D♀\uFE0F\n클래식한\t🧐\n클래퍼보드\t🎬\uFE0F\n클램프\t🗜\uFE0F\n클러치\t👝\n클러치 백\t👝\n클럽\t♣\uFE0F🍷🍸\uFE0F🍹\n클레이\t🧱\n클렌징\t🧼\n클로바 무늬\t♣\uFE0F\n\
클로버\t🍀\n클로스\t🎅🤶\n클리핑\t📋\uFE0F\n클립\t📎📋\uFE0F🖇\uFE0F\n클립보드\t📋\uFE0F\n키 캡\t#\uFE0F⃣*\uFE0F⃣0\uFE0F⃣1\uFE0F⃣2\uFE0F⃣3\uFE0F⃣4\uFE0F⃣5\uFE0F⃣\n키 캡: #\t#\uFE0F⃣\n키 캡: *\t*\uFE0F⃣\n키 캡: 0\t0\uFE0F⃣\n키 캡: 1\t1\uFE0F⃣\n\
키 캡: 10\t🔟\n키 캡: 2\t2\uFE0F⃣\n키 캡: 3\t3\uFE0F⃣\n키 캡: 4\t4\uFE0F⃣\n키 캡: 5\t5\uFE0F⃣\n키 캡: 6\t6\uFE0F⃣\n키 캡: 7\t7\uFE0F⃣\n키 캡: 8\t8\uFE0F⃣\n키 캡: 9\t9\uFE0F⃣\n키르기스스탄\t🇰🇬\n키보드\t⌨\uFE0F\n키스\t💏😘😗😚😙😽💝💖\n\
키스: 남자 남자\t👨\u200D❤\uFE0F\u200D💋\u200D👨\n키스: 여자 남자\t👩\u200D❤\uFE0F\u200D💋\u200D👨\n키스: 여자 여자\t👩\u200D❤\uFE0F\u200D💋\u200D👩\n키스를 날리는 얼굴\t😘\n키스를 보내는 얼굴\t😘\n키스하는 고양이 얼굴\t😽\n\
키스하는 얼굴\t😗\n키우다\t🪴\n키위\t🥝\n키티\t🐱\n킥\t🦵🦶🛴\n킥보드\t🛴\n킹\t🫅\n타말레\t🫔\n타악기\t🪇\n타워\t🗼\n타이\t👔\n타이거\t🐅\n타이머\t⌛\uFE0F⏳\uFE0F⏲\uFE0F\n타이머 시계\t⏲\uFE0F\n타이어\t🛞\n\
타이완\t🧋\n타이타닉\t🚢\n타지키스탄\t🇹🇯\n타코\t🌮🌯\n탁구\t🏓\n탁구공\t🏓\n탁구채\t🏓\n탄식\t🙎\n탈 것\t🛞\n탈리스만\t🧿\n탐욕\t🤑\n탐정\t🕵\uFE0F🕵\uFE0F\u200D♂\uFE0F🕵\uFE0F\u200D♀\uFE0F\n탑\t🗼\n탑햇\t🎩\n\
탕\t🍲\n태권도\t🥋\n태양\t☀\uFE0F🏜\uFE0F\n태어난\t🍼\n태풍\t🌀🌪\uFE0F\n태풍의 눈\t🌀\n택\t🏷\uFE0F\n택배\t📦\uFE0F\n택시\t🚕🚖\n택시 부르기\t🚖\n탭\t📑\n탱고\t💃🕺\n터널\t🚞\n터번\t👳👳\u200D♂\uFE0F👳\u200D♀\uFE0F\n\
터번 쓴 남자\t👳\u200D♂\uFE0F\n터번 쓴 사람\t👳\n터번 쓴 여자\t👳\u200D♀\uFE0F\n터번을 쓰고 있는 남자\t👳\u200D♂\uFE0F\n터번을 쓰고 있는 사람\t👳\n터번을 쓰고 있는 여자\t👳\u200D♀\uFE0F\n터보건\t🛷\n터키\t🦃\n턱\t🤔\n\
턱시도\t🤵🤵\u200D♂\uFE0F🤵\u200D♀\uFE0F\n턱시도를 입은 남자\t🤵\u200D♂\uFE0F\n턱시도를 입은 사람\t🤵\n턱시도를 입은 여자\t🤵\u200D♀\uFE0F\n털복숭이 맘모스\t🦣\n털북숭이\t🦣\n텀블러\t🥃\n텅 빈 받은 편지함\t📥\uFE0F\n\
텅 빈 상태\t🈳\n테그\t🪯\n테니스\t🎾\n테두리\t🔳\n테두리가 검은 사각 버튼\t🔲\n테두리가 점선으로 된 얼굴\t🫥\n테두리가 하얀 사각 버튼\t🔳\n테디\t🧸\n테디 베어\t🧸\n테라피\t💆\n테라피스트\t🧑\u200D⚕\uFE0F👨\u200D⚕\uFE0F👩\u200D⚕\uFE0F\n\
테이블웨어\t🥄\n테이크아웃\t🥡\n테이크아웃 상자\t🥡\n테이프\t📼\n텐트\t⛺\uFE0F🏕\uFE0F🎪\n텔레비전\t📺\uFE0F\n토\t🤮\n토깽이\t🐇\n토끼\t🐇👯\u200D♂\uFE0F🐰\n토끼 귀\t👯👯\u200D♀\uFE0F\n토끼 귀를 쓰고 춤추는 \
남자들\t👯\u200D♂\uFE0F\n토끼 귀를 쓰고 춤추는 사람들\t👯\n토끼 귀를 쓰고 춤추는 여자들\t👯\u200D♀\uFE0F\n토끼 얼굴\t🐰\n토끼띠\t🐰\n토끼풀\t☘\uFE0F\n토네이도\t🌪\uFE0F\n토라진\t😾\n토라짐\t😾\n토마토\t🍅\n\
토성\t🪐\n토스트\t🍞\n토하기\t🤢\n토하는\t🤮\n토하는 얼굴\t🤮\n톱\t🪚\n톱니바퀴\t⚙\uFE0F\n톱질\t🪚\n통\t🪣\n통기타\t🎸\n통나무\t🪵\n통조림\t🥫\n통화\t📲\n투구\t🤾🤾\u200D♀\uFE0F\n투르크메니스탄\t🇹🇲\n\
투명한\t🪟\n투표\t🗳\uFE0F☑\uFE0F\n투표 용지가 있는 투표 상자\t🗳\uFE0F\n투표상자\t🗳\uFE0F\n투표용지\t☑\uFE0F\n툭툭\t🛺\n튀김\t🍤\n튀다\t🧨\n튀어나오고\t🍾\n튀어오르는\t🍾\n튤립\t🌷\n트라이애슬론\t🏊\uFE0F🏊\u200D♂\uFE0F\n\
트랙 랜덤 재생\t🔀\n트랙볼\t🖲\uFE0F\n트랙터\t🚜\n트랜스\t🌈\n트랜스젠더\t🌈⚧\uFE0F🏳\uFE0F\u200D🌈🏳\uFE0F\u200D⚧\uFE0F\n트랜스젠더 기호\t⚧\uFE0F\n트랜스젠더 깃발\t🏳\uFE0F\u200D⚧\uFE0F\n트램\t🚊🚃🚎\n트램 차량\t🚋\n트럭\t🚒🛻🚚🚛\n\
트럼펫\t🎺\n트레이닝\t🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F\n트레이드 마크 표시\t™\uFE0F\n트레이트 마크\t™\uFE0F\n트레인\t🚂\n트레일러\t🚛\n트레일러 트럭\t🚛\n트렌드\t💹📈📉\n트로피\t🏆\uFE0F\n트롤\t🧌\n트롤리\t🚋🚎\n\
트롤리 버스\t🚎\n트롤리버스\t🚃🚊🚋\n트롤링\t🧌\n트리니다드\t🇹🇹\n트리스탄다쿠나\t🇹🇦\n트리트먼트\t💆\n트리플 크라운\t🏇🐎\n트림\t🪚🫧\n특별행정구)\t🇭🇰🇲🇴\n틀림없이\t👊\n\
티\t🫖🧋👕\n티라노사우루스\t🦖\n티라노사우르스\t🦖\n티라노사우르스 렉스\t🦖\n티렉스\t🦖\n티비\t📺\uFE0F\n티셔츠\t👕\n티첼\t🧕\n티켓\t🎫🎟\uFE0F\n틱\t✅\uFE0F☑\uFE0F\n파도\t🌊🏄\uFE0F🏄\u200D♂\uFE0F🏄\u200D♀\uFE0F\n\
파도 타기\t🏄\uFE0F🏄\u200D♂\uFE0F\n파라솔\t🏖\uFE0F⛱\uFE0F\n파라솔이 있는 해변\t🏖\uFE0F\n파란 사과\t🍏\n파란 원\t🔵\n파란 책\t📘\n파란 하트\t💙\n파란색\t💙👕📘🧿🔵🟦🔷🔹\n파란색 사각형\t🟦\n파란색 \
책\t📘\n파란색 하트\t💙\n파랑\t🔵🔷🔹\n파리\t🪰\n파스타\t🍝\n파에야\t🥘\n파우치\t👝\n파운드\t💷\n파운드화\t💷\n파워 리프팅\t🏋\uFE0F🏋\uFE0F\u200D♂\uFE0F\n파워 부족\t🪫\n파이\t🥧\n파이 한조각\t🥧\n\
파이브\t🙏\n파이프\t🪈\n파인애플\t🍍\n파인트\t🍺\n파일\t📁📂🗂\uFE0F🗃\uFE0F🗄\uFE0F\n파일 보관 서랍장\t🗄\uFE0F\n파일럿\t🧑\u200D✈\uFE0F👨\u200D✈\uFE0F👩\u200D✈\uFE0F\n파일철\t🗄\uFE0F\n파충류\t🦎\n파칭코\t🎰\n파킹\t🅿\uFE0F\n\
파티\t🎉😛🥳👯👯\u200D♂\uFE0F👯\u200D♀\uFE0F🍹🎈\n파티마\t🪬\n파티하는 얼굴\t🥳\n파푸아뉴기니\t🇵🇬\n파프리카\t🫑\n판다\t🐼\n판다 얼굴\t🐼\n판다곰\t🐼\n판사\t🧑\u200D⚖\uFE0F👨\u200D⚖\uFE0F👩\u200D⚖\uFE0F\n판타지\t👿👺👻👽\uFE0F👾👸👼🧙\n\
팔\t💪🎱8\uFE0F⃣\n팔각 별\t✴\uFE0F\n팔각형\t🛑\n팔라펠\t🧆🥙\n팔레스타인\t🇵🇸\n팔레트\t🎨👨\u200D🎨👩\u200D🎨\n팔리는\t🪝\n팝콘\t🍿\n팡 튀어오르는\t🍾\n패드\t🗒\uFE0F🗓\uFE0F\n패러세일링\t🪂\n패션\t👠\n\
패스워드\t🔑\n패스트리\t🥧\n패스트푸드\t🍔🍟\n팩스\t📠\n팩스기\t📠\n팩시밀리\t📠\n팬\t🍳🥘\n팬케이크\t🥞\n퍼즐\t🧩\n퍼트\t🏌\uFE0F🏌\uFE0F\u200D♂\uFE0F\n퍼플 하트\t💟\n퍽\t🏒\n펀치\t👊\n펄\t🧋\n펄럭 \
펄럭\t🪭\n펄럭이는\t🏳\uFE0F\n펄럭이는 검은색 깃발\t🏴\n펄럭이는 흰색 깃발\t🏳\uFE0F\n펄릭이는\t🏴\n펌프\t⛽\uFE0F\n페리\t⛴\uFE0F\n페스츄리\t🎂🍰\n페스트리\t🥧\n페스티발\t🎎\n페이\t💸💳\uFE0F\n페이지\t📃📄\n\
페이퍼 클립\t🖇\uFE0F\n페이퍼 타월\t🧻\n페인트 브러쉬\t🖌\uFE0F\n페인트붓\t🖌\uFE0F\n페인팅\t🖌\uFE0F\n페트리 접시\t🧫\n페페로니\t🍕\n펜\t🖊\uFE0F✒\uFE0F🖋\uFE0F🔏\n펜싱\t🤺\n펜싱하는 사람\t🤺\n펜촉\t✒\uFE0F🖋\uFE0F🔏\n\
펭귄\t🐧\n편리한\t🪛\n편안\t👘\n편안한\t☺\uFE0F🫂🥿\n편의점\t🏪\n편자\t🧲\n편지\t💌✉\uFE0F📧📨📩📤\uFE0F📥\uFE0F📫\uFE0F\n편지 받기\t📥\uFE0F\n편지 보내기\t📤\uFE0F\n편지함\t📤\uFE0F📫\uFE0F📬\uFE0F📭\uFE0F\n펼쳐진 \
책\t📖\n펼치지 않은 책\t📕\n펼친 두 손\t👐\n펼친 손\t👋\n펼침\t📖\n평등\t🟰\n평온\t🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F🪷\n평화\t😌✌\uFE0F🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F🕊\uFE0F🪷☮\uFE0F\n평화 기호\t☮\uFE0F\n평화 상징\t☮\uFE0F\n\
평화로운\t☮\uFE0F\n폐\t🫁\n포도\t🍇\n포세이돈\t🔱\n포스트잇\t📑\n포식자\t🐯🐅🐆\n포옹\t🤗👐🫂\n포옹하고 있는 얼굴\t🤗\n포옹하는 사람\t🫂\n포유동물\t🫎🫏\n포장\t🍬🎁🛃\n포춘 쿠키\t🥠\n\
포츈 쿠키\t🥠\n포켓볼 8번 공\t🎱\n포크\t🍽\uFE0F🍴\n포크와 나이프\t🍴\n포크와 나이프가 있는 접시\t🍽\uFE0F\n포크찹\t🥩\n포타슘\t🍌\n포테이토\t🥔\n폭발\t💥🌋💣\uFE0F\n폭발적인\t🧨\n폭발하는 얼굴\t🤯\n\
폭약\t🧨\n폭죽\t🧨🎇\n폭탄\t💣\uFE0F\n폰\t🤳♟\uFE0F📵\n폴더\t📁📂🗂\uFE0F\n폴더 열기\t📂\n폴리네시아\t🇵🇫\n퐁듀\t🫕\n표\t🎫\n표 확인\t🎫\n표범\t🐆\n표시\t❣\uFE0F🚦📑🔖☢\uFE0F☣\uFE0F🔛™\uFE0F\n표의 문자\t🈚\uFE0F🈲🈴\n\
표의문자\t🈷\uFE0F🈶🈯\uFE0F🉐🈹🉑🈸🈳\n표정\t😌\n표정 없는 얼굴\t😑\n표지\t📔\n표지가 내려간 닫힌 우편함\t📪\uFE0F\n표지가 내려간 열린 우편함\t📭\uFE0F\n표지가 올라간 닫힌 우편함\t📫\uFE0F\n표지가 \
올라간 열린 우편함\t📬\uFE0F\n표지가 있는 노트\t📔\n표지판\t🪧\n푸드\t🫘\n푸들\t🐩\n푸딩\t🍮\n푸른\t🩵\n푸에르토리코\t🇵🇷\n풀\t🌿☘\uFE0F\n풋사과\t🍏\n풋콩\t🫛\n풍경\t🎐\n풍랑\t🌊\n풍선\t🎈💬🗯\uFE0F💭\n\
풍차돌리기\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n프라이드\t🌈\n프라이버시\t🔏\n프라이팬\t🍳\n프랑스\t🥐🥖\n프랑크푸르트\t🌭\n프랑크푸르트 소시지\t🌭\n프레임\t🎞\uFE0F\n프레첼\t🥨\n프렌치\t🍟\n프렌치 \
프라이\t🍟\n프렌치프라이\t🍟\n프로그래머\t🧑\u200D💻👨\u200D💻👩\u200D💻\n프로젝터\t📽\uFE0F\n프리\t🆓\n프리 신호\t🆓\n프리스비\t🥏\n프린세스\t👸\n프린스\t🤴\n프린터\t🖨\uFE0F\n플라멩고\t💃🕺\n플라밍고\t🦩\n\
플라워\t🪷\n플랑크톤\t🪼\n플래그\t🏴🏳\uFE0F\n플래시\t📸\n플래시 터트린 카메라\t📸\n플래시라이트\t🔦\n플래시를 터트리고 있는 카메라\t📸\n플래카드\t🪧\n플랫 슈즈\t🥿\n플랫베드\t🛻\n플랫브레드\t🫓\n\
플러그\t🔌\n플러스\t➕\uFE0F\n플러팅\t🫦\n플레이\t▶\uFE0F\n플로피 디스크\t💾\n플루트\t🪈\n플루티스트\t🪈\n플립플랍\t🩴\n피\t🧛🧛\u200D♂\uFE0F🧛\u200D♀\uFE0F\n피곤\t🛌\n피곤한\t😪\n피곤한 얼굴\t😫\n피곤함\t😵😫🥱\n\
피그\t🐗\n피난처\t🛖\n피냐 콜라다\t🥥\n피냐타\t🪅\n피노키오\t🤥\n피리\t🪈\n피망\t🫑\n피부과 의사\t😷\n피스톨\t🔫\n피씨\t💻\uFE0F\n피아노\t🎹\n피자\t🍕\n피자 한 조각\t🍕\n피켓\t🪧\n피클\t🥒\n\
피타\t🫓\n픽업\t🛻\n픽업트럭\t🛻\n핀\t📌📍\n필기\t📔\n필기도구\t✏\uFE0F🖋\uFE0F\n필드\t🏌\uFE0F🏑\n필드 하키\t🏑\n필름\t🎞\uFE0F\n필링\t🥧\n핏방울\t🩸\n핑퐁\t🏓\n하늘색\t🏳\uFE0F\u200D⚧\uFE0F\n하늘색 하트\t🩵\n\
하마\t🦛\n하얀\t🦷\n하얀색\t🏳\uFE0F\u200D⚧\uFE0F\n하얀색 느낌표\t❕\uFE0F\n하얀색 물음표\t❔\uFE0F\n하얀색 물음표 부호\t❕\uFE0F\n하얀색 원\t⚪\uFE0F\n하얀색 하트\t💟\n하이 파이브\t🫷🫸\n하이크\t🚶\n하이킹\t🚶🚶\u200D♂\uFE0F🚶\u200D♀\uFE0F🥾\n\
하이파이브\t✋\uFE0F🙌🙏\n하이힐\t👠\n하즈\t🕋\n하키\t🏑🏒\n하트\t♥\uFE0F🥰😍😘😻💌💘💝\n하트 3개와 함께 웃는 얼굴\t🥰\n하트 눈 고양이 얼굴\t😻\n하트 눈 얼굴\t😍\n하트 두 개\t💕\n하트 \
모양\t♥\uFE0F\n하트 모양 느낌표\t❣\uFE0F\n하트 뿅뿅 얼굴\t😍\n하트 장식\t💟\n하트가 있는 연인\t💑👩\u200D❤\uFE0F\u200D👨👨\u200D❤\uFE0F\u200D👨👩\u200D❤\uFE0F\u200D👩\n하트모양 눈으로 미소짓는 고양이 얼굴\t😻\n하트와 \
함께 웃는 얼굴\t🥰\n하품\t😴🥱\n하품하는 얼굴\t🥱\n하하\t🤣😂\n하하하\t😆🫠\n하향\t📉\n하향 화살표\t⬇\uFE0F\n하현 반달\t🌗\n하현달\t🌖\n학교\t🏫🚌📔📚\uFE0F\n학교 가방\t🎒\n학사모\t🧑\u200D🎓👨\u200D🎓👩\u200D🎓\n\
학생\t🧑\u200D🎓👨\u200D🎓👩\u200D🎓\n학생 가방\t🎒\n학자\t🎓\uFE0F\n한 곡 반복 재생\t🔂\n한 곡 반복 재생 버튼\t🔂\n한 꼬집\t🤏\n한 눈\t👁\uFE0F\n한 손 든 남자\t🙋\u200D♂\uFE0F\n한 손 든 사람\t🙋🙋\u200D♂\uFE0F🙋\u200D♀\uFE0F\n\
한 손 든 여자\t🙋\u200D♀\uFE0F\n한 손을 든 사람\t🙋\n한 손을 들고 즐거워하는 사람\t🙋\n한 시\t🕐\uFE0F\n한 시 반\t🕜\uFE0F\n한 장씩 뜯어내는 달력\t📆\n한꼬집\t👌\n한달\t🈷\uFE0F\n한덩이\t🍞\n한번\t🔂\n한손\t🙋\u200D♂\uFE0F🙋\u200D♀\uFE0F\n\
한숨\t😮\u200D💨\n한시\t🕜\uFE0F\n한시 반\t🕜\uFE0F\n한잔\t🥛\n한쪽 눈을 가리고 훔쳐보는 얼굴\t🫣\n한쪽 다리\t🦵\n한쪽 발\t🦶\n할로윈\t🎃👻🧛🧛\u200D♂\uFE0F🧛\u200D♀\uFE0F🧟🧟\u200D♂\uFE0F🧟\u200D♀\uFE0F\n할로윈 장식\t🎃\n\
할리우드\t🎥\n할머니\t👵\n할아버지\t👴\n할일\t📋\uFE0F\n핥다\t👅\n함사\t🪬\n함정\t🪤\n합\t🈴\n합격\t🈴\n합기도\t🥋\n합의\t🤝\n합장\t🙏\n합하기\t🈴\n합할 합\t🈴\n핫\t🫠\n핫도그\t🌭\n핫스팟\t🛜\n\
핫케이크\t🥞\n항공\t✈\uFE0F\n항공기\t🛩\uFE0F🛬\n항복\t🏳\uFE0F\n항해\t⚓\uFE0F\n해\t🌻🌄🌅🌆🌇☀\uFE0F⛅\uFE0F🌤\uFE0F\n해 방긋\t🌞\n해가 뜸\t🌄🌅\n해가 짐\t🌇\n해골\t💀☠\uFE0F🩻\n해골 깃발\t🏴\u200D☠\uFE0F\n해골 \
바가지\t💀\n해골과 뼈다귀\t☠\uFE0F\n해님\t🌞\n해머\t🔨\n해바라기\t🌻\n해변\t🏄\uFE0F🏄\u200D♂\uFE0F🏄\u200D♀\uFE0F🐳🐋🐬🌴🏖\uFE0F\n해변가\t⛱\uFE0F\n해부학\t🫀\n해산물\t🦞\n해양\t🏄\uFE0F🏄\u200D♂\uFE0F🦭🪼\n해저\t🧜🧜\u200D♂\uFE0F🧜\u200D♀\uFE0F\n\
해적\t🦜🏴\u200D☠\uFE0F\n해적 깃발\t🏴\u200D☠\uFE0F\n해질녘\t🌆🌇\n해충\t🪳🪰\n해파리\t🪼\n핸드\t🫳🫴🪬\n핸드백\t👜👛👝\n핸드볼\t🤾🤾\u200D♂\uFE0F🤾\u200D♀\uFE0F\n핸드볼하는\t🤾🤾\u200D♂\uFE0F🤾\u200D♀\uFE0F\n핸드볼하는 \
남자\t🤾\u200D♂\uFE0F\n핸드볼하는 사람\t🤾\n핸드볼하는 여자\t🤾\u200D♀\uFE0F\n핼러윈\t🐈\u200D⬛🎃\n햄버거\t🍔\n햄스터\t🐹\n햄스터 얼굴\t🐹\n햇빛\t🌞\n했음\t✔\uFE0F\n행글라이더\t🪂\n행복\t😀😃😄😁🤣😂🙂☺\uFE0F\n\
행사\t🎤\n행성\t🪐🌌\n행운\t🤞🍀🧧\n행운을 빌어\t🫡\n행진\t🪈\n향신료\t🫚\n허가\t🉑\n허가증\t🪪\n허그\t🫂\n허를 찔리다\t😦\n허브\t🌿🫚\n헌혈\t🩸\n헐\t🫥\n헐떡이는\t🥵\n헤드폰\t🎧\uFE0F\n\
헤롱거리는\t🥴\n헤롱헤롱 얼굴\t🥴\n헤르체고비나\t🇧🇦\n헤어\t🪮\n헤어스타일\t💇\n헤어짐\t💔\n헤어컷\t💇👩👩\u200D🦰👩\u200D🦱👩\u200D🦳👩\u200D🦲💇\u200D♂\uFE0F💇\u200D♀\uFE0F\n헤엄\t🏊\u200D♀\uFE0F\n헤이\t👋\n\
헤헤\t😂🙃\n헬기\t🚁\n헬리콥터\t🚁\n헬멧\t💂💂\u200D♂\uFE0F💂\u200D♀\uFE0F👷👷\u200D♂\uFE0F👷\u200D♀\uFE0F🪖⛑\uFE0F\n헬스장\t💪\n헬프\t🩼\n헷갈리는\t🫤\n헷갈림\t😵\u200D💫😕\n혀\t👅😛😜😝\n혀를 내민 얼굴\t😛\n\
현금\t🧧💰\uFE0F💷💸💳\uFE0F🏧\n현금인출기\t🏧\n현기증\t😵\u200D💫\n현기증 난 얼굴\t😵\u200D💫\n현명\t🤓\n현명한\t👴👵🦉\n현미경\t🔬\n현악기\t🪕\n혈액형\t🆎🅱\uFE0F🅾\uFE0F\n혈액형 에이형\t🅰\uFE0F\n형사\t🕵\uFE0F🕵\uFE0F\u200D♂\uFE0F🕵\uFE0F\u200D♀\uFE0F\n\
혜성\t☄\uFE0F\n호기심\t🦝\n호날두\t⚽\uFE0F\n호랑이\t🐅🐯\n호랑이 얼굴\t🐯\n호랑이띠\t🐯\n호러\t🧟🧟\u200D♂\uFE0F🧟\u200D♀\uFE0F\n호른\t📯\n호밀\t🍞\n호박\t🎃\n호박파이\t🥧\n호수\t🚣🚣\u200D♂\uFE0F🚣\u200D♀\uFE0F🚤\n\
호전\t❤\uFE0F\u200D🩹\n호주\t🐨🦘🌏\uFE0F\n호쵸\t🔪\n호출 벨\t🛎\uFE0F\n호출기\t📟\uFE0F\n호텔\t🏨🛌🏩🛎\uFE0F🛍\uFE0F🛏\uFE0F🛋\uFE0F\n호프\t🍺\n호황\t💹📈\n호흡\t🫁\n혹\t🐪🐫\n혼란\t😵\u200D💫🫤\n혼란스러운\t😕\n\
혼란스러움\t😖\n혼란스러워하는\t😕\n혼란스러워하는 얼굴\t😕\n혼례식\t💒\n홀\t⛳\uFE0F\n홀에 깃발\t⛳\uFE0F\n홈\t🪹🛖\n홍고추\t🌶\uFE0F\n홍등\t🏮\n홍콩(중국\t🇭🇰\n홍학\t🦩\n화\t😠💢\n화가\t🧑\u200D🎨👨\u200D🎨👩\u200D🎨🎨\n\
화가난\t😤\n화끈한\t🔥\n화난\t😡🤬👺🗯\uFE0F\n화난 얼굴\t😠\n화난 표현의 오른쪽 말풍선\t🗯\uFE0F\n화남\t💢🗯\uFE0F🙍🧂\n화내며 씩씩거리는 얼굴\t😤\n화려한\t🧐🦚👗🎩\n화물\t🛄🛅\n화물 서비스\t🛅\n\
화물차\t🛻\n화분\t🪴\n화산\t🌋\n화살\t🎯🏹\n화살이 꽂힌 하트\t💘\n화살표\t📲📩⬆\uFE0F↗\uFE0F➡\uFE0F↘\uFE0F⬇\uFE0F↙\uFE0F\n화살표가 있는 편지 봉투\t📩\n화살표가 있는 휴대전화\t📲\n화이트\t🦷\n화이트 \
라지 사각형\t⬜\uFE0F\n화이트 미디엄 별\t⭐\uFE0F\n화이트 미디엄 사각형\t◻\uFE0F\n화이트 미디엄-스몰 사각형\t◽\uFE0F\n화이트 서클\t⚪\uFE0F\n화이트 스몰 사각형\t▫\uFE0F\n화이트 플라워\t💮\n화이트 하트\t💟\n화이트칼라\t🧑\u200D💼👨\u200D💼👩\u200D💼\n\
화장\t💄🪞\n화장실\t🚻🚽🪠🚾\n화장지\t🧻\n화장품\t💄\n화재\t🧑\u200D🚒👨\u200D🚒👩\u200D🚒🚒🔥🧯\n화창\t🫡\n화창한\t☀\uFE0F\n화투\t🎴\n화투게임\t🎴\n화투패\t🎴\n화폐\t💴💵💶💷💹💱💲\n화학\t⚗\uFE0F🧪\n\
화학자\t🧑\u200D🔬👨\u200D🔬👩\u200D🔬🧪\n확성기\t📢\n확신없는\t😕\n확신이 없음\t🫤\n확인\t🙆\n확인함\t✅\uFE0F✔\uFE0F\n환상\t🧚🧚\u200D♂\uFE0F🧚\u200D♀\uFE0F\n환영\t🤗\n환전\t💱\n환한 미소\t🤪\n환형동물\t🪱\n\
환호\t😀\n활\t🏹♐\uFE0F\n활공\t🪁\n활과 화살\t🏹\n활동적\t🤸🤸\u200D♂\uFE0F🤸\u200D♀\uFE0F\n활력\t🤸\n활짝 웃는\t😄\n활짝 웃는 고양이 얼굴\t😺\n활짝 웃는 얼굴\t😀\n황당\t😠\n황당해\t😳\n황사\t😷\n황소\t🐂♉\uFE0F\n\
황소자리\t♉\uFE0F🐂\n황혼\t🌇\n회계\t🧾\n회복\t❤\uFE0F\u200D🩹\n회사 건물\t🏢\n회사원\t🧑\u200D💼\n회색\t🩶\n회색 하트\t🩶\n회색곰\t🐻\n회오리모양\t🍥\n회오리모양이\t🍥\n회오리모양이 있는 어묵\t🍥\n\
회의\t🤝\n회의적인\t🤨🫤\n회전\t🛞\n회전 목마\t🎠\n회전하는 하트\t💞\n획득\t🉐\n후 하고 바람 부는 얼굴\t🌬\uFE0F\n후광이 비치는 웃는 얼굴\t😇\n후다닥\t💨\n후식\t🍧\n후아\t😯😱\n후지\t🗻\n\
후지산\t🗻\n후추\t🫑\n후크\t🪝\n후회\t🙇🙇\u200D♂\uFE0F🙇\u200D♀\uFE0F\n훅\t🪝\n훈장\t🎖\uFE0F\n훌쩍\t😭😿\n훔쳐보기\t🫣\n훔쳐봄\t👀\n훗\t🛖\n휘발유\t⛽\uFE0F\n휘파람\t😮\u200D💨\n휠\t🛞\n휠체어\t♿\uFE0F👨\u200D🦼👩\u200D🦼👨\u200D🦽👩\u200D🦽\n\
휠체어 표시\t♿\uFE0F\n휴\t😥\n휴대전화\t📱📲📶\n휴대전화 끄기\t📴📵\n휴대전화 사용금지\t📵\n휴대전화 전원 끄기\t📴\n휴대전화 진동모드\t📳\n휴대폰\t📱📲📶\n휴식\t🧖🧖\u200D♂\uFE0F🧖\u200D♀\uFE0F🧘🧘\u200D♂\uFE0F🧘\u200D♀\uFE0F\n\
휴양\t🧖🧖\u200D♂\uFE0F🧖\u200D♀\uFE0F\n휴일\t🧑\u200D🎄\n휴지\t🤧🧻\n휴지통\t🗑\uFE0F\n흐림\t☁\uFE0F🌤\uFE0F🌥\uFE0F\n흔드는 손\t👋\n흔들다\t🫱🫲\n흔들림\t🍃\n흘리다\t🫗\n흘림\t🫗\n흡수\t🧽\n흡연\t🚬🚭\uFE0F\n흡연 \
구역 신호\t🚬\n흡입\t🪠\n흡혈귀\t⚰\uFE0F\n흥분한\t👻\n흥분함\t💗\n흰 가운\t🥼\n흰 꽃\t💮\n흰 십자가가 있는 헬멧\t⛑\uFE0F\n흰곰\t🐻\u200D❄\uFE0F\n흰색\t🤍\n흰색 깃발\t🏳\uFE0F\n흰색 미디엄 별\t⭐\uFE0F\n흰색 \
미디엄-스몰 사각형\t◽\uFE0F\n흰색 원\t⚪\uFE0F\n흰색 중간 사각형\t◻\uFE0F\n흰색 큰 사각형\t⬜\uFE0F\n흰색 하트\t🤍\n흰쥐\t🐁\n히로인\t🦸🦸\u200D♀\uFE0F\n히비스커스\t🌺\n히아신스\t🪻\n히어로\t🦸🦸\u200D♂\uFE0F🦸\u200D♀\uFE0F\n\
히잡\t🧕\n히잡두른 여자\t🧕\n히죽거리는\t😏\n히죽거리는 얼굴\t😏\n히죽히죽\t😏\n힌두교\t🪷🛕🕉\uFE0F\n힌두교 사원\t🛕\n힐링\t❤\uFE0F\u200D🩹☮\uFE0F\n힘\t💪\n힘이 센\t💪🦁\n힙합\t🤘";

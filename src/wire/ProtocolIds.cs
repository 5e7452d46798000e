/*
 * Gives every message type of the game protocol its number, as compile-time constants only: there
 * is no state here, and no code runs. Both ends must use the same number for the same message, so
 * a value is part of the wire contract, while a name matters only to the source. The numbers
 * ascend from the first line to the last, which shows that none occurs twice and gives a new one
 * its place. They are not the leading kind byte that MessageCodec writes: that byte tells only
 * plain from deflated, and the codec handles a frame as mere bytes without looking at these ids.
 */
namespace Wire;

/// <summary>
/// The kinds of messages to and from the game server. SV_ comes from the server, CL_ from the client; the high half of a number is the
/// subject.
/// </summary>
/// <remarks>A number at the end of a name tells a later layout of the same message; older layouts keep their ids.</remarks>
public class ProtocolIds
{
    // Without a subject in the high half
    public const int SV_GUILD_CHAT_MESSAGE_NOTIFY = 0x0000020B;
    /// <summary>
    /// These low halves fit between those of the chat ids further down: 0x0002020A is followed by
    /// 0x0000020B and 0x0000020C here, then by 0x0002020D there. Compare the whole 32 bits, since
    /// the low half alone does not tell a message from its neighbours.
    /// </summary>
    public const int SV_ONE_LINE_LOG_NOTIFY = 0x0000020C;
    public const int SV_GUILD_FIXEDCHAT_MESSAGE_ID_NOTIFY = 0x0000020E;
    public const int SV_CHANNEL_CHAT_MESSAGE_NOTIFY = 0x0000020F;
    /// <summary>
    /// Its low half 0x0210 is also that of CL_EMOTE_TARGET_MESSAGE_REQUEST, 0x00020210. Code that
    /// cut an id to 16 bits would take one for the other.
    /// </summary>
    public const int SV_CHANNEL_FIXEDCHAT_MESSAGE_ID_NOTIFY = 0x00000210;
    /// <summary>
    /// Count the digits: 0x00003250 shifted right by 16 gives 0, so its high half puts it with the
    /// chat ids above. The points of account and gacha, at 0x00032000 and up, give 3.
    /// </summary>
    public const int SV_CAMPAIGN_POINT_PAYMENT_NOTIFY = 0x00003250;
    public const int CL_CAMPAIGN_POINT_PAYMENT_REQUEST = 0x00003251;

    // Session and characters
    public const int CL_LOGIN_REQUEST = 0x00010003;
    /// <summary>
    /// Its result is SV_LOGIN_RESOURCE_LIST_REQUEST_RESULT, 0x00010012, which is 0x0E higher and
    /// not the next number. An answer's id cannot be worked out from the id of the request; each
    /// pair has to be written down where it is handled.
    /// </summary>
    public const int CL_LOGIN_RESOURCE_LIST_REQUEST = 0x00010004;
    public const int CL_LOGOUTREQUEST_NOTIFY = 0x00010005;
    public const int SV_LOGOUT_REQUEST_ONREASON = 0x00010006;
    /// <summary>
    /// Here the server asks and the client answers, with CL_ZONE_CHANGE_REQUEST_RESULT_OK. So
    /// REQUEST in a name does not tell who sends; the prefix does.
    /// </summary>
    public const int SV_ZONE_CHANGE_REQUEST = 0x00010007;
    public const int CL_ZONE_CHANGE_REQUEST_RESULT_OK = 0x00010008;
    /// <summary>
    /// A message of its own beside CL_LOGOUTREQUEST_NOTIFY, 0x00010005. The two names share their
    /// beginning but not their id, so a handler for one does not receive the other.
    /// </summary>
    public const int CL_LOGOUTREQUEST_NOTIFY_NO_CTRL = 0x00010009;
    public const int CL_LOGOUT_SEQ_START_REQUEST = 0x0001000A;
    public const int SV_LOGOUT_SEQ_START_RESPONSE = 0x0001000B;
    public const int SV_LOGIN_REQUEST_RESULT_OK = 0x00010010;
    /// <summary>
    /// The request that belongs to this is CL_RECONNECT_LOGIN_REQUEST, 0x20000001, under quite
    /// another high half. A dispatcher that splits by subject meets the two ends of this exchange
    /// in different branches.
    /// </summary>
    public const int SV_RECONNECT_LOGIN_REQUEST_RESULT_OK = 0x00010011;
    public const int SV_LOGIN_RESOURCE_LIST_REQUEST_RESULT = 0x00010012;
    /// <summary>
    /// The client begins this exchange and SV_HEARTBEAT_RESPONSE answers. It is separate from the
    /// pings at 0x40000001 and up, which have ids for both directions.
    /// </summary>
    public const int CL_HEARTBEAT_NOTIFY = 0x00010020;
    public const int SV_HEARTBEAT_RESPONSE = 0x00010021;
    public const int CL_CHARACTER_CREATE_REQUEST = 0x00010032;
    /// <summary>
    /// From creation to renaming, each result is its request plus 1: 0x32 and 0x33, 0x34 and 0x35,
    /// 0x36 and 0x37, 0x38 and 0x39.
    /// </summary>
    public const int SV_CHARACTER_CREATE_RESULT = 0x00010033;
    public const int CL_CHARACTER_DELETE_REQUEST = 0x00010034;
    public const int SV_CHARACTER_DELETE_RESULT = 0x00010035;
    public const int CL_CHARACTER_SELECT_REQUEST = 0x00010036;
    public const int SV_CHARACTER_SELECT_RESULT = 0x00010037;
    public const int CL_CHARACTER_CHANGE_NAME_REQUEST = 0x00010038;
    public const int SV_CHARACTER_CHANGE_NAME_RESULT = 0x00010039;
    public const int CL_CHARACTER_LIST_REQUEST2 = 0x0001003A;
    public const int SV_CHARACTER_LIST_NOTIFY2 = 0x0001003B;
    /// <summary>
    /// This single notice takes an even number and so shifts the pairs behind it: requests were
    /// even up to 0x3A, and from 0x3D on they are odd. Whether a number is odd or even therefore
    /// says nothing about its direction.
    /// </summary>
    public const int CL_ACCOUNT_ACTION_NOTIFY = 0x0001003C;
    public const int CL_CHARACTER_SLOT_MAX_REQUEST = 0x0001003D;
    public const int SV_CHARACTER_SLOT_MAX_RESULT = 0x0001003E;
    public const int CL_CHARACTER_LIST_REQUEST3 = 0x0001003F;
    /// <summary>
    /// The next number after 0x0001003F, as the low digit carries in hexadecimal. Layout 3 of the
    /// list thus has a pair of its own, and the pair of layout 2, 0x3A and 0x3B, stays valid beside
    /// it.
    /// </summary>
    public const int SV_CHARACTER_LIST_NOTIFY3 = 0x00010040;

    // Entering a map, area warps
    public const int SV_ONMAP_YOURCHARACTER_NOTIFY = 0x00020003;
    public const int SV_ZONE_IN_NOTIFY = 0x00020004;
    public const int CL_ONMAP_REQUEST = 0x00020005;
    public const int SV_AREAWARPDATA_NOTIFY = 0x00020006;
    public const int CL_AREAWARP_REQUEST = 0x00020007;
    public const int SV_AREAWARP_RESULT = 0x00020008;
    public const int SV_ONMAP_BLOCK_END = 0x00020009;
    public const int CL_AREAWARP_CANCEL_REQUEST = 0x0002000A;
    public const int CL_ONMAP_READY_NOTIFY = 0x0002000B;
    /// <summary>
    /// The second layout took a number further on, since 0x00020007 right behind the first one,
    /// 0x00020006, belongs to CL_AREAWARP_REQUEST. A receiver chooses the layout by the id, so the
    /// two must not be parsed alike.
    /// </summary>
    public const int SV_AREAWARPDATA_NOTIFY2 = 0x0002000C;
    public const int CL_RECONNECT_ONMAP_REQUEST = 0x0002000D;
    /// <summary>
    /// Layout 2 of SV_ZONE_IN_NOTIFY, 0x00020004. It lies 0x0A higher, whereas the second layout of
    /// the area warp data lies only 6 higher; there is no fixed distance between layouts.
    /// </summary>
    public const int SV_ZONE_IN_NOTIFY2 = 0x0002000E;
    /// <summary>
    /// Has neither SV_ nor CL_ in front. Code or a search that sorts the constants by prefix passes
    /// over it, as it does over the names that begin with DIALOG_.
    /// </summary>
    public const int CLIENT_POSITION_NOTIFY = 0x00020010;

    // Jumps
    public const int SV_CHARACTERJUMP_NOTIFY = 0x00020100;
    public const int SV_CHARACTERJUMP_NOTIFY_WITH_JC = 0x00020101;

    // Chat and emotes
    public const int SV_ALLWAYSMESSAGE_NOTIFY = 0x00020200;
    public const int SV_CHAT_MESSAGE_NOTIFY = 0x00020201;
    public const int CL_CHAT_MESSAGE_REQUEST = 0x00020202;
    public const int CL_FIXEDCHAT_MESSAGE_REQUEST = 0x00020203;
    public const int CL_JOINCHAT_MESSAGE_REQUEST = 0x00020204;
    public const int CL_WHISPER_REQUEST = 0x00020205;
    public const int CL_FIXEDCHAT_MESSAGE_ID_REQUEST = 0x00020206;
    /// <summary>
    /// The same kind of notice has other ids for other audiences: 0x0002020D for tells, 0x0000020E
    /// for guilds and 0x00000210 for channels. The audience is told by the id, so a change to one
    /// of them may concern all four.
    /// </summary>
    public const int SV_FIXEDCHAT_MESSAGE_ID_NOTIFY = 0x00020207;
    public const int CL_EMOTE_MESSAGE_REQUEST = 0x00020208;
    public const int SV_EMOTE_MESSAGE_NOTIFY = 0x00020209;
    public const int SV_TELL_CHAT_MESSAGE_NOTIFY = 0x0002020A;
    /// <summary>
    /// Follows SV_TELL_CHAT_MESSAGE_NOTIFY by 3 and not by 1, because the low halves 0x020B and
    /// 0x020C are used at the top of the list, under a high half of 0.
    /// </summary>
    public const int SV_TELL_FIXEDCHAT_MESSAGE_ID_NOTIFY = 0x0002020D;
    public const int CL_EMOTE_TARGET_MESSAGE_REQUEST = 0x00020210;
    public const int SV_EMOTE_TARGET_MESSAGE_NOTIFY = 0x00020211;
    public const int CL_EMOTE_REGISTER_FAVORITE_REQUEST = 0x00020212;

    // Actions
    public const int CL_ACTION_COMMAND_NOTIFY = 0x00020300;
    public const int CL_ACTION_COMMAND_EX_NOTIFY = 0x00020301;

    // Gestures
    public const int SV_GESTUREKEY_NOTIFY = 0x00020400;

    // Motions
    public const int SV_CHARACTERMOTION_NOTIFY = 0x00020600;
    /// <summary>
    /// In this group the server's id comes first and the client's is one higher: 0x600 and 0x601
    /// for motions, 0x602 and 0x603 for jumping. Swapping a pair would turn a message around
    /// without any compiler error, as both are plain int.
    /// </summary>
    public const int CL_CHARACTERMOTION_NOTIFY = 0x00020601;
    /// <summary>
    /// Not the same as SV_CHARACTERJUMP_NOTIFY, 0x00020100, though the names are close. Take care
    /// which of them a search has found.
    /// </summary>
    public const int SV_CHARACTER_JUMPING_NOTIFY = 0x00020602;
    public const int CL_CHARACTER_JUMPING_NOTIFY = 0x00020603;
    public const int SV_CHARACTER_SE_NOTIFY2 = 0x00020611;

    // Casting skills and items
    public const int SV_SKILLRANGE_EFFECT_NOTIFY = 0x00020700;
    public const int SV_CANCEL_SKILLRANGE_EFFECT_NOTIFY = 0x00020750;
    /// <summary>
    /// Cancel and start ids run in the same order, skill before item, so each start is its cancel
    /// plus 2: 0x51 and 0x53 for skills, 0x52 and 0x54 for items.
    /// </summary>
    public const int SV_CANCEL_USE_SKILL_NOTIFY = 0x00020751;
    public const int SV_CANCEL_USE_ITEM_NOTIFY = 0x00020752;
    public const int SV_START_CASTING_SKILL_NOTIFY = 0x00020753;
    public const int SV_START_CASTING_ITEM_NOTIFY = 0x00020754;
    /// <summary>
    /// Only skills have a finish id in this group; the start and cancel ids come for items too.
    /// Code that treats both kinds alike has to allow for that.
    /// </summary>
    public const int SV_EXEC_SKILL_CAST_FINISH_NOTIFY = 0x00020755;

    // Events
    public const int SV_EVENT_NOTIFY = 0x00020800;

    // What a fight shows
    public const int SV_DAMAGE_EFFECTS_NOTIFY = 0x00020A00;
    public const int SV_HEALING_EFFECTS_NOTIFY = 0x00020A01;
    public const int SV_ATTACK_DAMAGE_NOTIFY = 0x00020A02;
    public const int SV_COMMON_EFFECTS_NOTIFY = 0x00020A03;
    /// <summary>
    /// Layout 2 directly behind layout 1. For the damage effects the distance is 0x0B (0x00 to
    /// 0x0B) and for the attack damage 0x0A (0x02 to 0x0C), so a later layout cannot be found by
    /// adding a constant.
    /// </summary>
    public const int SV_COMMON_EFFECTS_NOTIFY2 = 0x00020A04;
    public const int SV_REVIVE_NOTIFY = 0x00020A05;
    public const int SV_DEAD_DISP_MESSAGE_NOTIFY = 0x00020A06;
    public const int SV_FIRE_EFFECT_COLOR_TABLE_NOTIFY = 0x00020A08;
    /// <summary>
    /// The one id of this group that the client sends; by its name it answers SV_REVIVE_NOTIFY,
    /// 0x00020A05. A check that takes the whole range 0x00020Axx for server messages would refuse
    /// it.
    /// </summary>
    public const int CL_REVIVE_NOTIFY_ANSWER = 0x00020A09;
    public const int SV_FIRE_EFFECTS_NOTIFY2 = 0x00020A0A;
    public const int SV_DAMAGE_EFFECTS_NOTIFY2 = 0x00020A0B;
    public const int SV_ATTACK_DAMAGE_NOTIFY2 = 0x00020A0C;

    // Level-ups
    public const int SV_LEVELUP_PL_NOTIFY = 0x00020B11;
    public const int SV_SKILL_LEVELUP_PL_NOTIFY = 0x00020B12;
    public const int SV_STATUSUP_PL_NOTIFY = 0x00020B13;

    // Attack mode and target
    public const int SV_ATTACKMODE_NOTIFY = 0x00020C00;
    public const int SV_CHANGE_TARGET_NOTIFY = 0x00020C01;
    /// <summary>
    /// This game-master request and its notice stand with the targets, not with the tools at
    /// 0x30000001 and up. A rule about game-master messages that goes by the high half 0x3000 does
    /// not cover them.
    /// </summary>
    public const int CL_GM_TARGET_INFO_REQUEST = 0x00020C02;
    public const int SV_GM_TARGET_INFO_NOTIFY = 0x00020C03;

    // Party list
    public const int SV_PARTYLIST_NOTIFY = 0x00020D00;

    // Items, vendors, books, skill lists, notices, delivery box, storages
    public const int CL_ITEMLIST_REQUEST = 0x00020E21;
    public const int CL_ITEM_COMMAND_NOTIFY = 0x00020E30;
    public const int CL_ITEM_DRESS_UP_COMMAND_NOTIFY = 0x00020E31;
    /// <summary>
    /// In this stretch the tens digit parts the topics: 0x3x for item commands, 0x4x for vendors,
    /// 0x5x and 0x6x for books. Dress-up and exchange each have their result one above the command.
    /// </summary>
    public const int SV_ITEM_DRESS_UP_COMMAND_RESULT = 0x00020E32;
    public const int CL_ITEM_EXCHANGE_NOTIFY = 0x00020E33;
    public const int SV_ITEM_EXCHANGE_RESULT = 0x00020E34;
    public const int CL_VENDOR_COMMAND_NOTIFY = 0x00020E40;
    public const int SV_VENDOR_DATA_NOTIFY = 0x00020E41;
    /// <summary>
    /// The result lies 2 above its command, with vendor data between them: 0x40, 0x41, 0x42. The
    /// second layout keeps that distance: command 0x44, data 0x45, result 0x46.
    /// </summary>
    public const int SV_VENDOR_COMMAND_RESULT = 0x00020E42;
    public const int SV_VENDOR_PAYITEM_DATA_NOTIFY = 0x00020E43;
    public const int CL_VENDOR_COMMAND_NOTIFY2 = 0x00020E44;
    public const int SV_VENDOR_BUYITEM_DATA_NOTIFY = 0x00020E45;
    public const int SV_VENDOR_COMMAND_RESULT2 = 0x00020E46;
    public const int SV_BOOKLIST_NOTIFY = 0x00020E50;
    public const int SV_BOOKPAGELIST_NOTIFY2 = 0x00020E52;
    public const int CL_BOOK_COMMAND_NOTIFY = 0x00020E60;
    public const int SV_BOOK_COMMAND_RESULT = 0x00020E61;
    public const int CL_SUCCESSION_SKILL_COMMAND_NOTIFY = 0x00020E84;
    public const int SV_USEDSKILLINFO_NOTIFY = 0x00020E86;
    /// <summary>
    /// Layout 4 of this list is not near: it is SV_SKILLLIST_NOTIFY4, 0x00020EF1. Whoever changes
    /// how skill lists are handled has to look at both places.
    /// </summary>
    public const int SV_SKILLLIST_NOTIFY3 = 0x00020E87;
    public const int SV_SKILLSTATUS_NOTIFY2 = 0x00020E88;
    public const int SV_POTENTIALSKILLLIST_NOTIFY = 0x00020E89;
    public const int SV_SUCCESSION_SKILLLIST_NOTIFY = 0x00020E8C;
    public const int CL_SUCCESSION_SKILLLIST_REQUEST3 = 0x00020E8D;
    /// <summary>
    /// Request and result both carry the 3 here and are neighbours, 0x8D and 0x8E. That is not so
    /// everywhere: some results have no number at the end, or a different one from the request.
    /// </summary>
    public const int SV_SUCCESSION_SKILLLIST_RESULT3 = 0x00020E8E;
    public const int SV_ELEMENTALCHARGE_NOTIFY = 0x00020E90;
    public const int SV_CLASS_DEFAULT_SKILL_LIST_NOTIFY = 0x00020E91;
    public const int CL_ITEM_SKILL_INFO_REQUEST = 0x00020E92;
    public const int SV_ITEM_SKILL_INFO_NOTIFY = 0x00020E93;
    public const int SV_MOTION_ID_LIST_NOTIFY = 0x00020E94;
    public const int SV_NOTICE_EVENT_NOTIFY = 0x00020EA0;
    public const int SV_NOTICE_TROPHY_NOTIFY = 0x00020EA1;
    public const int SV_FIRST_NOTICE_EVENT_NOTIFY = 0x00020EA9;
    public const int CL_DELIVERY_ITEM_TAKE_DUKIT_REQUEST = 0x00020EB4;
    public const int SV_DELIVERY_ITEM_TAKE_DUKIT_RESULT = 0x00020EB5;
    public const int CL_DELIVERY_ITEM_COMMAND_REQUEST2 = 0x00020EB6;
    /// <summary>
    /// The list's result stands at layout 2, while the list's request below stands at layout 3. The
    /// number at the end counts the layouts of one name only, so it must not be used to match a
    /// request with its result.
    /// </summary>
    public const int SV_DELIVERY_ITEMLIST_RESULT2 = 0x00020EB8;
    public const int CL_DELIVERY_ITEMLIST_REQUEST3 = 0x00020EB9;
    public const int CL_DELIVERY_ITEM_COMMAND_REQUEST3 = 0x00020EBA;
    /// <summary>
    /// Belongs to CL_DELIVERY_ITEM_COMMAND_REQUEST3, one lower. The command's layout 2, 0x00020EB6,
    /// is a separate id, so the two requests can be told apart before their contents are read.
    /// </summary>
    public const int SV_DELIVERY_ITEM_COMMAND_RESULT3 = 0x00020EBB;
    public const int CL_DELIVERY_ITEM_NEWINFO_REQUEST = 0x00020EBC;
    public const int SV_DELIVERY_ITEM_NEWINFO_NOTIFY = 0x00020EBD;
    public const int CL_STORAGE_ITEMLIST_REQUEST2 = 0x00020EC4;
    public const int CL_STORAGE_ITEM_COMMAND_REQUEST2 = 0x00020EC5;
    /// <summary>
    /// The result of the storage command one lower, both in layout 2. The shared, dress-up and
    /// postal storages have commands and results of their own at 0x00024000 and up.
    /// </summary>
    public const int SV_STORAGE_ITEM_COMMAND_RESULT2 = 0x00020EC6;
    public const int SV_CHALLENGEMAP_OPEN_NOTIFY = 0x00020ED0;
    public const int SV_INDUCE_INFO_NOTIFY = 0x00020EE0;
    public const int SV_SKILL_GROUP_NOTIFY = 0x00020EF0;
    public const int SV_SKILLLIST_NOTIFY4 = 0x00020EF1;

    // Messages for one player, buffs, trophies, adventure notes
    public const int SV_PLAYERONLY_MESSAGE_NOTIFY = 0x00020F00;
    public const int CL_PLAYERONLY_MESSAGE_RESPONSE = 0x00020F01;
    public const int SV_BUFF_DETAILS_COMMAND_RESULT = 0x00020F11;
    public const int CL_BUFF_DETAILS_COMMAND_NOTIFY3 = 0x00020F15;
    public const int SV_BUFF_DETAILS_COMMAND_RESULT_BUFFLIST3 = 0x00020F16;
    public const int SV_MISSION_ACTIVE_VARIABLE_DATA_NOTIFY = 0x00020F20;
    /// <summary>
    /// The command it names, CL_ITEM_COMMAND_NOTIFY, is 0x00020E30: the same last two digits, but
    /// 0x100 lower, in the group above. Mind the E and the F when reading logs.
    /// </summary>
    public const int SV_ITEM_COMMAND_RESULT = 0x00020F30;
    public const int SV_TROPHY_STATUS_LIST_NOTIFY = 0x00020F40;
    /// <summary>
    /// Sent by the client although it reports a status, while the whole list comes from the server
    /// under the number before. The prefix decides the direction, not the word NOTIFY.
    /// </summary>
    public const int CL_TROPHY_STATUS_DIFF_LIST_NOTIFY = 0x00020F41;
    public const int SV_ADVENTURE_NOTE_POPUP_NOTIFY = 0x00020F82;
    /// <summary>
    /// The server's id is lower than that of the request with the same words, 0x00020F85. Code must
    /// not assume that an answer has the greater number.
    /// </summary>
    public const int SV_OPEN_ADVENTURE_NOTE_QUEST_DETAILS2 = 0x00020F84;
    public const int CL_OPEN_ADVENTURE_NOTE_QUEST_DETAILS_REQUEST = 0x00020F85;
    public const int CL_ADVENTURE_NOTE_QUEST_INFO_REQUEST4 = 0x00020F8A;
    public const int SV_ADVENTURE_NOTE_QUEST_INFO_RESULT4 = 0x00020F8B;

    // Position and time, maintenance, notices
    public const int CL_INFORMATION_NOTIFY = 0x00021000;
    /// <summary>
    /// Answers CL_INFORMATION_NOTIFY, 0x00021000. A client message called NOTIFY can thus have an
    /// answer, so do not read the word as a sign that nothing comes back.
    /// </summary>
    public const int SV_INFORMATION_RESPONSE = 0x00021001;
    public const int SV_MAINTENANCE_INFO_NOTIFY = 0x00021010;
    public const int SV_ACTIVITY_INFO_NOTIFY = 0x00021011;

    // Resource lists
    public const int CL_RESOURCE_LIST_REQUEST = 0x00021100;
    public const int SV_RESOURCE_LIST_RESULT = 0x00021101;
    /// <summary>
    /// One of three requests for resource lists, each with its own answer: 0x00010004 at login,
    /// 0x00021100, and this one for a zone ahead of time. Here the answer is called NOTIFY and not
    /// RESULT.
    /// </summary>
    public const int CL_PRE_DOWNLOAD_ZONE_RESOURCE_LIST_REQUEST = 0x00021200;
    public const int SV_PRE_DOWNLOAD_ZONE_RESOURCE_LIST_NOTIFY = 0x00021201;

    // Files, emotions
    public const int CL_FILEDATA_REQUEST = 0x00022000;
    public const int SV_FILEDATA_RESULT = 0x00022001;
    /// <summary>
    /// Stands in the range of the file messages, 0x00022000 to 0x00022001, but concerns something
    /// else. A range check for files should end before it.
    /// </summary>
    public const int SV_EMOTION_NOTIFY = 0x00022061;

    // Hashes of files
    public const int CL_FILEHASH_REQUEST = 0x00022100;
    public const int SV_FILEHASH_RESULT = 0x00022101;
    /// <summary>
    /// Each kind of hash has a page of 0x100 with the request at 0 and the result at 1: files at
    /// 0x22100, models at 0x22200, gacha images at 0x22300, banners at 0x22400. The id alone thus
    /// tells which kind of hash is meant.
    /// </summary>
    public const int CL_MODELHASH_REQUEST = 0x00022200;
    public const int SV_MODELHASH_RESULT = 0x00022201;
    public const int CL_GACHA_IMAGE_HASH_REQUEST = 0x00022300;
    public const int SV_GACHA_IMAGE_HASH_RESULT = 0x00022301;
    public const int CL_CHARACTER_SELECT_BANNER_HASH_REQUEST = 0x00022400;
    public const int SV_CHARACTER_SELECT_BANNER_HASH_RESULT = 0x00022401;

    // Content by address
    public const int CL_GETCONTENT_REQUEST = 0x00023000;
    /// <summary>
    /// Its request is written GETCONTENT, in one word. A search for one spelling does not find the
    /// other half of the pair.
    /// </summary>
    public const int SV_GET_CONTENT_RESPONSE = 0x00023001;

    // Shared storages and their slots
    public const int CL_SHARED_STORAGE_ITEMLIST_REQUEST = 0x00024000;
    public const int CL_SHARED_STORAGE_ITEM_COMMAND_REQUEST = 0x00024002;
    /// <summary>
    /// Storage commands have their result one higher, here 0x02 and 0x03, then 0x05 and 0x06 for
    /// dress-up, and 0x10 and 0x11 for the postal storage.
    /// </summary>
    public const int SV_SHARED_STORAGE_ITEM_COMMAND_RESULT = 0x00024003;
    public const int CL_STORAGE_FOR_DRESSUP_ITEMLIST_REQUEST = 0x00024004;
    public const int CL_STORAGE_FOR_DRESSUP_ITEM_COMMAND_REQUEST = 0x00024005;
    public const int SV_STORAGE_FOR_DRESSUP_ITEM_COMMAND_RESULT = 0x00024006;
    public const int CL_BUY_SHARED_STORAGE_SLOT_DATA_REQUEST = 0x00024007;
    /// <summary>
    /// Buying slots takes two exchanges, first the data and then the command, in four numbers that
    /// follow each other: 0x07 to 0x0A for the shared storage, 0x0B to 0x0E for the item box, 0x12
    /// to 0x15 for the postal storage.
    /// </summary>
    public const int SV_BUY_SHARED_STORAGE_SLOT_DATA_RESULT = 0x00024008;
    public const int CL_BUY_SHARED_STORAGE_SLOT_COMMAND_REQUEST = 0x00024009;
    public const int SV_BUY_SHARED_STORAGE_SLOT_COMMAND_RESULT = 0x0002400A;
    public const int CL_BUY_ITEM_BOX_SLOT_DATA_REQUEST = 0x0002400B;
    public const int SV_BUY_ITEM_BOX_SLOT_DATA_RESULT = 0x0002400C;
    public const int CL_BUY_ITEM_BOX_SLOT_COMMAND_REQUEST = 0x0002400D;
    public const int SV_BUY_ITEM_BOX_SLOT_COMMAND_RESULT = 0x0002400E;
    public const int CL_POSTAL_STORAGE_ITEMLIST_REQUEST = 0x0002400F;
    /// <summary>
    /// Comes right after 0x0002400F, the carry of the last hexadecimal digit. Nothing lies between
    /// the two.
    /// </summary>
    public const int CL_POSTAL_STORAGE_ITEM_COMMAND_REQUEST = 0x00024010;
    public const int SV_POSTAL_STORAGE_ITEM_COMMAND_RESULT = 0x00024011;
    public const int CL_BUY_POSTAL_STORAGE_SLOT_DATA_REQUEST = 0x00024012;
    public const int SV_BUY_POSTAL_STORAGE_SLOT_DATA_RESULT = 0x00024013;
    public const int CL_BUY_POSTAL_STORAGE_SLOT_COMMAND_REQUEST = 0x00024014;
    public const int SV_BUY_POSTAL_STORAGE_SLOT_COMMAND_RESULT = 0x00024015;

    // Search for players
    public const int CL_PLSEARCH_REQUEST = 0x00025101;
    public const int CL_PLSEARCH_SETTING_REQUEST = 0x00025103;
    public const int SV_PLSEARCH_SETTING_RESULT = 0x00025104;
    public const int SV_PLSEARCH_NOWSETTING_NOTIFY = 0x00025108;
    /// <summary>
    /// Bears a 2 although CL_PLSEARCH_REQUEST, 0x00025101, bears no number. The numbers between
    /// them belong to the search settings.
    /// </summary>
    public const int SV_PLSEARCH_RESULT2 = 0x00025109;

    // NPC events
    public const int SV_NPC_EVENTLIST_NOTIFY = 0x00025200;
    public const int CL_NPC_ACTION_SELSTART = 0x00025201;
    /// <summary>
    /// Selecting and executing are two exchanges: 0x201 with the result 0x202, then 0x204 with the
    /// result 0x205.
    /// </summary>
    public const int SV_NPC_ACTION_RESULT = 0x00025202;
    public const int CL_NPC_ACTION_EXE = 0x00025204;
    public const int SV_NPC_ACTION_EXERESULT = 0x00025205;
    /// <summary>
    /// Starts a selection like CL_NPC_ACTION_SELSTART, 0x00025201, but under its own id. As the id
    /// is all that tells them apart beforehand, the content of one must not be sent under the
    /// other.
    /// </summary>
    public const int CL_NPC_ACTION_SELSTART_EVENT_ID_STR = 0x00025208;
    public const int CL_NPC_ACTION_RESERVED_EVENT_ID_STR = 0x00025209;
    public const int SV_NPC_EVENT_ADD_RESERVED_NOTIFY = 0x00025210;
    public const int CL_NPC_ACTION_LOGING_NORTIFY = 0x00025240;
    public const int CL_PLEMOTION_REQUEST = 0x00025260;

    // Trade
    public const int CL_TRADE_COMMAND_NOTIFY = 0x00025300;
    /// <summary>
    /// In trade the server's id is the client's plus 8: 0x300 and 0x308, then 0x310 and 0x318 for
    /// layout 2.
    /// </summary>
    public const int SV_TRADE_COMMAND_NOTIFY = 0x00025308;
    public const int CL_TRADE_COMMAND_NOTIFY2 = 0x00025310;
    public const int SV_TRADE_COMMAND_NOTIFY2 = 0x00025318;
    /// <summary>
    /// Only the server's side has a layout 3. It takes the number after layout 2, so the distance
    /// of 8 between client and server does not hold for it.
    /// </summary>
    public const int SV_TRADE_COMMAND_NOTIFY3 = 0x00025319;

    // Joining a party
    public const int SV_PARTYJOIN_START_INQUIRY = 0x00025400;
    public const int CL_PARTYJOIN_RESULT = 0x00025401;
    /// <summary>
    /// Last of three steps: the server inquires with 0x400, the client replies with 0x401, and the
    /// server tells the outcome with this. The last two names differ only in their prefix, which
    /// makes them easy to confuse.
    /// </summary>
    public const int SV_PARTYJOIN_RESULT = 0x00025402;

    // Play diary, small mail
    public const int CL_PLAY_DIARY_REQUEST = 0x00025500;
    public const int SV_PLAY_DIARY_NOTIFY = 0x00025501;
    /// <summary>
    /// A lone notice between two pairs: the play diary has 0x500 and 0x501, the game result 0x503
    /// and 0x504.
    /// </summary>
    public const int SV_MINIMAIL_NOTIFY = 0x00025502;
    public const int CL_GAME_RESULT_REQUEST = 0x00025503;
    public const int SV_GAME_RESULT_NOTIFY = 0x00025504;

    // Traps of the map
    public const int SV_MAPTRAP_DATA_NOTIFY = 0x00026000;

    // Options
    public const int SV_OPTION_SETTING_NOTIFY = 0x00027000;

    // Scripts
    public const int CL_SCRIPT_COMMAND_NOTIFY = 0x00028000;
    /// <summary>
    /// The server's number is the client's plus 8, as with trade, and not plus 1.
    /// </summary>
    public const int SV_SCRIPT_COMMAND_NOTIFY = 0x00028008;

    // Quests
    public const int SV_ACTIVEQUEST_NOTIFY = 0x00029000;
    public const int CL_QUEST_DETAIL_REQUEST = 0x00029001;
    /// <summary>
    /// From 0x01 to 0x08 the quest ids are four pairs, with the client's odd number first and the
    /// server's result one higher: detail, all, command, NPCs of a zone.
    /// </summary>
    public const int SV_QUEST_DETAIL_RESULT = 0x00029002;
    public const int CL_QUEST_ALL_REQUEST = 0x00029003;
    public const int SV_QUEST_ALL_RESULT = 0x00029004;
    public const int CL_QUEST_COMMAND_NOTIFY = 0x00029005;
    public const int SV_QUEST_COMMAND_RESULT = 0x00029006;
    public const int CL_QUEST_ZONE_NPC_REQUEST = 0x00029007;
    public const int SV_QUEST_ZONE_NPC_RESULT = 0x00029008;
    public const int SV_FINISHEDQUEST_NOTIFY2 = 0x00029011;
    public const int CL_TRACKING_QUEST_REQUEST = 0x00029020;
    /// <summary>
    /// The direct answer to CL_TRACKING_QUEST_REQUEST. The two ids behind it, for the path and for
    /// the progress, are notices of their own and not further results.
    /// </summary>
    public const int SV_TRACKING_QUEST_RESULT = 0x00029021;
    public const int SV_TRACKING_QUEST_NAVI_PATH_NOTIFY = 0x00029022;
    public const int SV_TRACKING_QUEST_PROGRESS_INFO_NOTIFY = 0x00029023;
    public const int SV_QUEST_ROADMAP_NOTIFY = 0x00029030;
    public const int CL_QUEST_CHAPTER_REWARD_REQUEST = 0x00029031;
    public const int SV_QUEST_CHAPTER_REWARD_RESULT = 0x00029032;
    public const int SV_QUEST_COMPLETE_NOTIFY = 0x00029033;

    // Party invitations
    public const int SV_PARTY_INVITE_REQUEST = 0x00029100;
    /// <summary>
    /// Numbers go up by 0x10 along the course of an invitation: the server asks at 0x100, the
    /// client replies at 0x110, and then comes OK at 0x120 or NG at 0x130.
    /// </summary>
    public const int CL_PARTY_INVITE_RESULT = 0x00029110;
    public const int SV_PARTY_INVITE_RESULT_OK = 0x00029120;
    public const int SV_PARTY_INVITE_RESULT_NG = 0x00029130;
    /// <summary>
    /// A further end of an invitation besides OK and NG. Code that waits for one of those two has
    /// to count this as an end too, or it may go on waiting.
    /// </summary>
    public const int SV_PARTY_INVITE_INVITERLEAVE_NOTIFY = 0x00029140;

    // Party matching
    public const int CL_PARTY_MATCHING_AREA_LIST_REQUEST = 0x00029201;
    /// <summary>
    /// Here the pairs begin with an odd number: 0x201 and 0x202 for the areas, 0x203 and 0x204 for
    /// joining, 0x205 and 0x206 for withdrawing.
    /// </summary>
    public const int SV_PARTY_MATCHING_AREA_LIST_RESULT = 0x00029202;
    public const int CL_PARTY_MATCHING_JOIN_REQUEST = 0x00029203;
    public const int SV_PARTY_MATCHING_JOIN_RESULT = 0x00029204;
    public const int CL_PARTY_MATCHING_WITHDRAW_REQUEST = 0x00029205;
    public const int SV_PARTY_MATCHING_WITHDRAW_RESULT = 0x00029206;
    public const int SV_PARTY_MATCHING_STATUS_NOTIFY = 0x00029207;
    public const int CL_PARTY_MATCHING_DEBUG_REPORT = 0x00029210;

    // Jobs
    public const int CL_JOB_CHANGE_COMMAND_NOTIFY = 0x0002A003;
    public const int SV_JOB_CHANGE_COMMAND_RESULT = 0x0002A004;
    public const int CL_JOB_SKILL_LIST_REQUEST = 0x0002A005;
    public const int SV_JOB_SKILL_LIST_RESULT = 0x0002A006;
    public const int SV_JOB_LIST_CHANGE_NOTIFY = 0x0002A009;
    public const int CL_JOB_CHANGE_LIST_REQUEST3 = 0x0002A00A;
    public const int SV_JOB_CHANGE_LIST_RESULT3 = 0x0002A00B;
    /// <summary>
    /// Layouts 3 and 4 of this list stand side by side, each with its own pair: 0x0A and 0x0B, 0x0C
    /// and 0x0D. A request in one layout belongs with the result of the same layout.
    /// </summary>
    public const int CL_JOB_CHANGE_LIST_REQUEST4 = 0x0002A00C;
    public const int SV_JOB_CHANGE_LIST_RESULT4 = 0x0002A00D;

    // Instructions
    public const int SV_INSTRUCTION_INFO_NOTIFY = 0x0002B000;

    // Last state of the game
    public const int CL_LAST_GAME_STATE_NOTIFY = 0x0002C000;
    public const int CL_LAST_GAME_STATE_EX_NOTIFY_NO_CTRL = 0x0002C001;
    public const int CL_LAST_GAME_STATE_EX_NOTIFY_CANCEL_NO_CTRL = 0x0002C002;

    // Collected things
    public const int SV_UPDATE_COLLECT_DATA_NOTIFY = 0x0002D000;

    // Shortcuts
    public const int SV_SHORTCUT_LIST_NOTIFY = 0x0002E000;
    public const int CL_SHORTCUT_LIST_COMMAND_NOTIFY = 0x0002E001;
    public const int SV_SHORTCUT_LIST_COMMAND_RESULT = 0x0002E002;
    /// <summary>
    /// The mark of the later layout is inside the name here, not at its end. Looking for a trailing
    /// 2 misses this pair, while the older list keeps 0x00 to 0x02.
    /// </summary>
    public const int SV_SHORTCUT_V2_LIST_NOTIFY = 0x0002E003;
    public const int CL_SHORTCUT_V2_LIST_UPDATE = 0x0002E004;

    // Wear and automatic equipment
    public const int SV_ITEM_DURABILITY_NORTIFY = 0x0002F000;
    public const int SV_ITEM_FORGE_EXP_PROGRESS_NORTIFY = 0x0002F010;
    public const int SV_AUTO_EQUIP_INFO_NORTIFY = 0x0002F020;

    // Dialogs
    public const int SV_DIALOG_DATA_REQUEST_OK = 0x00030002;
    public const int SV_OPENDIALOG_NOTIFY = 0x00030010;
    /// <summary>
    /// The six names that begin with DIALOG_ do not say who sends them. Find out where they are
    /// used before relying on a direction; the prefixes of their neighbours prove nothing.
    /// </summary>
    public const int DIALOG_OPENDIRECT_NOTIFY = 0x00030011;
    public const int DIALOG_REGISTER_NOTIFY = 0x00030100;
    public const int DIALOG_NUMREGISTER_NOTIFY = 0x00030200;
    public const int DIALOG_TEXTREGISTER_NOTIFY = 0x00030201;
    public const int DIALOG_TEXTLISTREGISTER_NOTIFY = 0x00030202;
    public const int DIALOG_GLOBALNUMREGISTER_NOTIFY = 0x00030210;

    // Repair
    public const int SV_REPAIR_ITEM_COMMAND_RESULT = 0x00031001;
    public const int SV_REPAIR_ITEM_COSTRATE_NOTIFY = 0x00031002;
    /// <summary>
    /// Layout 2 of the request lies above the result, 0x00031001, which bears no number. Cost and
    /// kits follow in the same range with separate ids.
    /// </summary>
    public const int CL_REPAIR_ITEM_COMMAND_REQUEST2 = 0x00031003;
    public const int SV_REPAIR_ITEM_COST_NOTIFY = 0x00031004;
    public const int CL_REPAIR_ITEM_LEFT_KIT_REQUEST = 0x00031005;
    public const int SV_REPAIR_ITEM_LEFT_KIT_NOTIFY = 0x00031006;
    public const int CL_REPAIR_ITEM_BUY_KIT_REQUEST = 0x00031007;
    public const int SV_REPAIR_ITEM_BUY_KIT_RESULT = 0x00031008;

    // Points of account and gacha, subscription
    public const int SV_ACCOUNT_POINT_NOTIFY = 0x00032000;
    public const int CL_ACCOUNT_POINT_REQUEST = 0x00032001;
    /// <summary>
    /// The reply to CL_ACCOUNT_POINT_REQUEST has an id apart from the plain
    /// SV_ACCOUNT_POINT_NOTIFY, so a receiver can tell the two. The gacha points repeat the three
    /// ids 0x10 higher: 0x10, 0x11, 0x12.
    /// </summary>
    public const int SV_ACCOUNT_POINT_REQUEST_NOTIFY = 0x00032002;
    public const int SV_GACHA_POINT_NOTIFY = 0x00032010;
    public const int CL_GACHA_POINT_REQUEST = 0x00032011;
    public const int SV_GACHA_POINT_REQUEST_NOTIFY = 0x00032012;
    public const int SV_SUBSCRIBE_INFO_NOTIFY = 0x00032030;

    // Free points
    public const int SV_CHECK_FREE_POINT_NOTIFY = 0x00033000;

    // Friends
    public const int CL_FRIEND_COMMAND_REQUEST = 0x00033101;
    /// <summary>
    /// The notices are at layout 3 while CL_FRIEND_COMMAND_REQUEST has no number at the end. Each
    /// name counts its layouts separately.
    /// </summary>
    public const int SV_FRIEND_COMMAND_NOTIFY3 = 0x00033102;
    public const int SV_FRIEND_LIST_NOTIFY3 = 0x00033103;
    public const int CL_FRIEND_SET_MEMO_REQUEST = 0x00033104;
    public const int SV_FRIEND_SET_MEMO_RESULT = 0x00033105;

    // Support
    public const int CL_SUPPORT_COMMAND_REQUEST = 0x00034000;
    public const int SV_SUPPORT_COMMAND_RESULT = 0x00034001;
    public const int SV_SUPPORT_DATA_NORTIFY = 0x00034002;

    // Footer data
    public const int SV_APP_FOOTER_DATA_NOTIFY = 0x00034501;

    // Automatic equipment
    public const int CL_ITEM_AUTO_EQUIP_COMMAND_REQUEST = 0x00035000;
    /// <summary>
    /// In this group the step from request to result is 0x100: 0x35000 and 0x35100 for the command,
    /// 0x35200 and 0x35300 for saving.
    /// </summary>
    public const int SV_ITEM_AUTO_EQUIP_COMMAND_RESULT = 0x00035100;
    public const int CL_ITEM_AUTO_EQUIP_SAVE_REQUEST = 0x00035200;
    public const int SV_ITEM_AUTO_EQUIP_SAVE_RESULT = 0x00035300;

    // Results of automatic skills and of used items
    public const int SV_AUTO_SKILL_RESULT = 0x00036000;
    public const int SV_USE_ITEM_RESULT = 0x00036100;

    // Masked parts of the small map
    public const int SV_MINIMAP_MASK_INFO = 0x00037000;
    /// <summary>
    /// Shares the high half 0x0003 with many unrelated subjects, from dialogs to reports. Between
    /// 0x00030000 and 0x0003FFFF the digit after the 3 is needed as well to tell the subject.
    /// </summary>
    public const int CL_OPEN_MINIMAP_MASK_NOTIFY = 0x00038000;

    // Automatic party
    public const int SV_AUTO_PARTY_DIALOG_REQUEST = 0x00039000;

    // Friends of social networks
    public const int SV_SNS_FRIEND_LIST_NOTIFY = 0x0003A000;
    public const int CL_SNS_FRIEND_COMMAND_NOTIFY = 0x0003A001;
    /// <summary>
    /// Has the same name as the client's id before it except for the prefix. Exchanging the two
    /// still compiles, as both are int.
    /// </summary>
    public const int SV_SNS_FRIEND_COMMAND_NOTIFY = 0x0003A002;

    // Guilds of social networks
    public const int SV_SNS_GUILD_LIST_NOTIFY = 0x0003B000;
    public const int SV_SNS_GUILD_DETAIL_NOTIFY = 0x0003B001;
    public const int SV_SNS_GUILD_COMMAND_NOTIFY = 0x0003B003;

    // Reports of violators
    public const int CL_REPORT_VIOLATOR_REQUEST = 0x0003D000;
    public const int SV_REPORT_VIOLATOR_RESULT = 0x0003D001;

    // Paid revival
    public const int CL_PAY_REVIVE_DATA_REQUEST = 0x00040001;
    /// <summary>
    /// Mind the place of the 4: these are 0x0004000x, while the pings are 0x4000000x. 0x00040001
    /// asks for revival data and 0x40000001 is the server's ping.
    /// </summary>
    public const int SV_PAY_REVIVE_DATA_NOTIFY = 0x00040002;
    public const int CL_BUY_REVIVE_COMMAND_NOTIFY = 0x00040003;
    public const int SV_BUY_REVIVE_COMMAND_RESULT = 0x00040004;

    // Boost items used at once
    public const int CL_BOOSTITEM_USED_AT_ONCE_LIST_REQUEST = 0x00050001;
    public const int SV_BOOSTITEM_USED_AT_ONCE_LIST_RESULT = 0x00050002;
    public const int CL_ITEM_USED_AT_ONCE_REQUEST = 0x00050003;
    public const int SV_ITEM_USED_AT_ONCE_RESULT = 0x00050004;

    // Boss battles
    public const int SV_BOSS_APPEARANCE_NOTIFY = 0x00060001;
    public const int CL_BOSS_CHALLENGE_COMMAND_NOTIFY = 0x00060002;
    /// <summary>
    /// Asking for help and taking that back are two ids, 0x03 and 0x06, with other boss notices
    /// between them. The client's own message on this is 0x09.
    /// </summary>
    public const int SV_BOSS_REQ_COOP_NOTIFY = 0x00060003;
    public const int SV_BOSS_IN_APPEARANCE_NOTIFY = 0x00060004;
    public const int SV_BOSS_LEAVE_NOTIFY = 0x00060005;
    public const int SV_BOSS_REQ_COOP_RELEASE_NOTIFY = 0x00060006;
    public const int SV_BOSS_BATTLE_START_NOTIFY = 0x00060007;
    public const int SV_BOSS_BATTLE_RESULT_NOTIFY = 0x00060008;
    public const int CL_BOSS_REQ_COOP_COMMAND_NOTIFY = 0x00060009;
    public const int SV_BOSS_WARP_EFFECT_NOTIFY = 0x0006000A;
    public const int SV_BOSS_APPEARANCE_EXP_NOTIFY = 0x0006000B;
    /// <summary>
    /// Layout 2 of the battle's result, next to the first at 0x08. Both end a battle by their name,
    /// so a change in handling one probably concerns the other as well.
    /// </summary>
    public const int SV_BOSS_BATTLE_RESULT_NOTIFY2 = 0x0006000C;

    // Treasure boxes
    public const int SV_TREASURE_BOX_INFO_NOTIFY = 0x00070001;
    public const int CL_TREASURE_BOX_COMMAND_REQUEST = 0x00070002;
    public const int SV_TREASURE_BOX_COMMAND_RESULT = 0x00070003;
    /// <summary>
    /// Opening and forging have result notices of their own, apart from
    /// SV_TREASURE_BOX_COMMAND_RESULT at 0x03.
    /// </summary>
    public const int SV_TREASURE_BOX_OPEN_RESULT_NOTIFY = 0x00070004;
    public const int SV_TREASURE_BOX_FORGE_RESULT_NOTIFY = 0x00070005;
    public const int SV_TREASURE_BOX_HAVE_PAY_ITEM_NUM_NOTIFY = 0x00070006;

    // Movement speed
    public const int SV_CHANGE_MOVE_SPEED_NOTIFY = 0x00080001;

    // Game-mode change
    public const int CL_CHANGE_GAMEMODE_REQUEST = 0x00090001;

    // Hate list
    public const int SV_MY_HATE_LIST_NOTIFY = 0x000A0001;

    // Background music
    public const int SV_CHANGE_BGM_NOTIFY = 0x000B0001;
    public const int SV_CHANGE_BGM_RESOURCE_ID_NOTIFY = 0x000B0002;

    // World events
    public const int SV_WORLD_EVENT_PARTICIPANT_NOTIFY = 0x000C0001;
    public const int SV_WORLD_EVENT_START_NOTIFY = 0x000C0002;
    public const int SV_WORLD_EVENT_END_NOTIFY = 0x000C0003;
    public const int CL_WORLD_EVENT_PARTICIPATION_NOTIFY = 0x000C0004;
    /// <summary>
    /// Layout 2 of the participant notice lies exactly 0x1000 above the first, 0x000C0001. The high
    /// half stays 0x000C, so both still count as world events.
    /// </summary>
    public const int SV_WORLD_EVENT_PARTICIPANT_NOTIFY2 = 0x000C1001;
    public const int SV_WORLD_EVENT_INFORMATION_NOTIFY = 0x000C1002;

    // Item-list synchronisation
    public const int SV_SYNC_ITEMDATA_LIST_NOTIFY = 0x000D0001;
    public const int SV_SYNC_ITEMDATA_OPERATION_NOTIFY = 0x000D0002;

    // Designations
    public const int CL_MY_DESIGNATION_LIST_REQUEST = 0x000E0001;
    /// <summary>
    /// The same list that the client calls MY in its request, named from the server's side. A
    /// search for MY_DESIGNATION finds only the request.
    /// </summary>
    public const int SV_YOUR_DESIGNATION_LIST_NOTIFY = 0x000E0002;
    public const int CL_DESIGNATION_CHANGE_REQUEST = 0x000E0003;
    public const int SV_DESIGNATION_CHANGE_RESULT_NOTIFY = 0x000E0004;
    public const int SV_DESIGNATION_NEW_NOTIFY = 0x000E0005;

    // Area-warp menu
    public const int CL_AREA_WARP_WITH_KORB_REQUEST = 0x000F0002;
    /// <summary>
    /// Area warps occur under two high halves, here and at 0x00020006 to 0x0002000C, where the name
    /// is written AREAWARP. Work on warps has to look at both.
    /// </summary>
    public const int SV_AREA_WARP_MENU_DATA_NOTIFY2 = 0x000F0003;
    public const int CL_AREA_WARP_FOR_EVENT_REQUEST = 0x000F0004;

    // Reinforcing, limit break, refining, link sets of dress-up and job
    public const int SV_REINFORCE_SETTING_NOTIFY = 0x00100000;
    public const int CL_REINFORCE_COMMAND_REQUEST = 0x00100001;
    public const int SV_REINFORCE_COMMAND_RESULT = 0x00100002;
    public const int SV_LIMIT_BREAK_SETTING_NOTIFY = 0x00100003;
    /// <summary>
    /// Reinforcing and limit break are built alike, with setting, command and result in a row: 0x00
    /// to 0x02, then 0x03 to 0x05.
    /// </summary>
    public const int CL_LIMIT_BREAK_COMMAND_REQUEST = 0x00100004;
    public const int SV_LIMIT_BREAK_COMMAND_RESULT = 0x00100005;
    public const int SV_RARE_TABLE_NOTIFY = 0x00100006;
    public const int CL_REINFORCE_EXP_TABLE_REQUEST = 0x00100007;
    public const int SV_REINFORCE_EXP_TABLE_NOTIFY = 0x00100008;
    public const int CL_DRESSUP_REINFORCE_EXP_TABLE_REQUEST = 0x00100009;
    /// <summary>
    /// The number before is 0x00100009 and this is 0x00100010, which is 7 more and not 1. The
    /// request's id plus 1 would give 0x0010000A, which no constant here has.
    /// </summary>
    public const int SV_DRESSUP_REINFORCE_EXP_TABLE_NOTIFY = 0x00100010;
    public const int SV_REINFORCE_BONUS_TABLE_NOTIFY = 0x00100011;
    public const int SV_REINFORCE_EXT_PARAM_RESULT = 0x00100012;
    public const int CL_REINFORCE_SKILL_INFO_REQUEST = 0x00100013;
    public const int SV_REINFORCE_SKILL_INFO_NOTIFY = 0x00100014;
    public const int SV_REINFORCE_RANDOM_PARAM_INFO_NOTIFY = 0x00100015;
    public const int SV_REINFORCE_SETTING_NOTIFY2 = 0x00100016;
    public const int SV_REINFORCE_BONUS_TABLE_NOTIFY2 = 0x00100017;
    public const int SV_REINFORCE_REFINE_SETTING_NOTIFY = 0x00100018;
    public const int CL_REINFORCE_REFINE_COMMAND_REQUEST = 0x00100019;
    /// <summary>
    /// Here 0x19 is followed by 0x1A, so the count is hexadecimal, unlike the step from 0x09 to
    /// 0x10 above. Read each value as it is written instead of continuing a series.
    /// </summary>
    public const int SV_REINFORCE_REFINE_COMMAND_RESULT = 0x0010001A;
    /// <summary>
    /// Dress-up has its own page from 0x100, and its links have one from 0x200. The tables of
    /// experience for reinforcing dress-up are the exception: they stand in the first page, at 0x09
    /// and 0x10.
    /// </summary>
    public const int SV_DRESSUP_REINFORCE_SETTING_NOTIFY = 0x00100100;
    public const int CL_DRESSUP_REINFORCE_COMMAND_REQUEST = 0x00100101;
    public const int SV_DRESSUP_REINFORCE_COMMAND_RESULT = 0x00100102;
    /// <summary>
    /// Layout 2 of the setting at 0x100. The command and its result, 0x101 and 0x102, lie between
    /// the two and have no second layout here.
    /// </summary>
    public const int SV_DRESSUP_REINFORCE_SETTING_NOTIFY2 = 0x00100103;
    public const int SV_DRESSUP_REINFORCE_RANDOM_PARAM_INFO_NOTIFY = 0x00100104;
    public const int SV_DRESSUP_REINFORCE_BONUS_TABLE_NOTIFY2 = 0x00100105;
    public const int CL_DRESSUP_REFINE_COMMAND_REQUEST = 0x00100106;
    public const int SV_DRESSUP_REFINE_COMMAND_RESULT = 0x00100107;
    public const int CL_DRESSUP_REFINE_EXP_TABLE_REQUEST = 0x00100108;
    public const int SV_DRESSUP_REFINE_EXP_TABLE_NOTIFY = 0x00100109;
    public const int SV_DRESSUP_REFINE_SETTING_NOTIFY = 0x0010010A;
    public const int CL_DRESSUP_LINK_COMMAND_REQUEST = 0x00100200;
    public const int SV_DRESSUP_LINK_COMMAND_RESULT = 0x00100201;
    public const int SV_DRESSUP_LINK_SET_NAME_NOTIFY = 0x00100202;
    public const int SV_JOB_SELECT_LINK_SET_NOTIFY = 0x00100203;
    public const int CL_JOB_LINK_SET_CHANGE_REQUEST = 0x00100204;
    /// <summary>
    /// Changing a job's link set is kept with the dress-up links and not with the jobs at
    /// 0x0002A003 and up.
    /// </summary>
    public const int SV_JOB_LINK_SET_CHANGE_RESULT = 0x00100205;
    public const int CL_DRESSUP_LINK_SET_NAME_CHANGE_REQUEST = 0x00100206;
    public const int SV_DRESSUP_LINK_SET_NAME_CHANGE_RESULT = 0x00100207;
    public const int SV_DRESSUP_LINK_STATUS_NOTIFY = 0x00100208;
    /// <summary>
    /// A second layout of the command at 0x200, placed at the end of the page because the numbers
    /// between are in use. SV_DRESSUP_LINK_COMMAND_RESULT, 0x201, has only one layout.
    /// </summary>
    public const int CL_DRESSUP_LINK_COMMAND_REQUEST2 = 0x00100209;

    // Item gacha
    public const int CL_ITEM_GACHA_INFO_REQUEST = 0x00110001;
    /// <summary>
    /// Asking for data brings two kinds of server message: this answer to the request, and the
    /// notice one higher. Info uses 0x01 to 0x03 and the list 0x04 to 0x06.
    /// </summary>
    public const int SV_ITEM_GACHA_INFO_REQUEST_ANSWER = 0x00110002;
    public const int SV_ITEM_GACHA_INFO_NOTIFY = 0x00110003;
    public const int CL_ITEM_GACHA_LIST_REQUEST = 0x00110004;
    public const int SV_ITEM_GACHA_LIST_REQUEST_ANSWER = 0x00110005;
    public const int SV_ITEM_GACHA_LIST_NOTIFY = 0x00110006;
    public const int CL_ITEM_GACHA_PLAY_REQUEST = 0x00110011;
    public const int SV_ITEM_GACHA_PLAY_REQUEST_ANSWER = 0x00110012;
    public const int SV_ITEM_GACHA_PLAY_RESPONSE = 0x00110013;
    /// <summary>
    /// Last of four steps of a play: request 0x11, the server's answer 0x12, its response 0x13, and
    /// then this, with which the client answers the response. The bonus item runs the same way 0x10
    /// higher, from 0x21 to 0x24.
    /// </summary>
    public const int CL_ITEM_GACHA_PLAY_RESPONSE_ANSWER = 0x00110014;
    public const int CL_ITEM_GACHA_BONUS_GET_ITEM_REQUEST = 0x00110021;
    public const int SV_ITEM_GACHA_BONUS_GET_ITEM_REQUEST_ANSWER = 0x00110022;
    public const int SV_ITEM_GACHA_BONUS_GET_ITEM_RESPONSE = 0x00110023;
    public const int CL_ITEM_GACHA_BONUS_GET_ITEM_RESPONSE_ANSWER = 0x00110024;
    public const int SV_ITEM_GACHA_PRELOAD_IMAGE_NOTIFY = 0x00110026;
    /// <summary>
    /// The notice has the lower number and its request, 0x28, the higher one.
    /// </summary>
    public const int SV_ITEM_GACHA_BADGE_INFO_NOTIFY = 0x00110027;
    public const int CL_ITEM_GACHA_BADGE_INFO_REQUEST = 0x00110028;
    public const int SV_GACHA_TUTORIAL_STATUS_NOTIFY = 0x00111000;
    public const int CL_GACHA_TUTORIAL_STATUS_RESPONSE = 0x00111001;

    // Bulk item commands and party status images
    public const int CL_BULK_ITEM_COMMAND_NOTIFY = 0x00120000;
    public const int SV_BULK_ITEM_COMMAND_RESULT = 0x00120001;
    public const int CL_PARTY_STATUS_REQUEST7 = 0x00120EFF;
    /// <summary>
    /// Layouts follow each other by 1 from here: layout n is 0x00121F00 + n - 7, so layout 10 is
    /// 0x00121F03. The request of layout 7 is far off at 0x00120EFF, which is 0x1001 lower.
    /// </summary>
    public const int SV_PARTY_STATUS_NOTIFY7 = 0x00121F00;
    public const int SV_PARTY_STATUS_NOTIFY8 = 0x00121F01;
    public const int SV_PARTY_STATUS_NOTIFY9 = 0x00121F02;
    public const int SV_PARTY_STATUS_NOTIFY10 = 0x00121F03;

    // Party recruitment
    public const int CL_PARTY_RECRUIT_LIST_REQUEST = 0x00140000;
    /// <summary>
    /// Most actions of recruitment have a page of 0x10 with the request at 0, its answer at 1 and
    /// the notice or response at 2. Joining, for example, is 0x20, 0x21, 0x22.
    /// </summary>
    public const int SV_PARTY_RECRUIT_LIST_REQUEST_ANSWER = 0x00140001;
    public const int SV_PARTY_RECRUIT_LIST_NOTIFY = 0x00140002;
    public const int CL_PARTY_RECRUIT_INFO_REQUEST = 0x00140010;
    public const int SV_PARTY_RECRUIT_INFO_REQUEST_ANSWER = 0x00140011;
    public const int SV_PARTY_RECRUIT_INFO_NOTIFY = 0x00140012;
    public const int CL_PARTY_RECRUIT_JOIN_REQUEST = 0x00140020;
    public const int SV_PARTY_RECRUIT_JOIN_REQUEST_ANSWER = 0x00140021;
    public const int SV_PARTY_RECRUIT_JOIN_RESPONSE = 0x00140022;
    public const int CL_PARTY_RECRUIT_AUTO_JOIN_REQUEST = 0x00140030;
    public const int SV_PARTY_RECRUIT_AUTO_JOIN_REQUEST_ANSWER = 0x00140031;
    public const int SV_PARTY_RECRUIT_AUTO_JOIN_RESPONSE = 0x00140032;
    public const int CL_PARTY_RECRUIT_AUTO_JOIN_CANCEL_REQUEST = 0x00140040;
    public const int SV_PARTY_RECRUIT_AUTO_JOIN_CANCEL_REQUEST_ANSWER = 0x00140041;
    public const int SV_PARTY_RECRUIT_AUTO_JOIN_CANCEL_RESPONSE = 0x00140042;
    public const int CL_PARTY_RECRUIT_START_REQUEST = 0x00140050;
    public const int SV_PARTY_RECRUIT_START_REQUEST_ANSWER = 0x00140051;
    public const int SV_PARTY_RECRUIT_START_RESPONSE = 0x00140052;
    /// <summary>
    /// Stopping shares the page of starting and so begins at 0x53 instead of at 0: request 0x53,
    /// answer 0x54, response 0x55.
    /// </summary>
    public const int CL_PARTY_RECRUIT_STOP_REQUEST = 0x00140053;
    public const int SV_PARTY_RECRUIT_STOP_REQUEST_ANSWER = 0x00140054;
    public const int SV_PARTY_RECRUIT_STOP_RESPONSE = 0x00140055;
    public const int CL_PARTY_RECRUIT_EDIT_REQUEST = 0x00140060;
    public const int SV_PARTY_RECRUIT_EDIT_REQUEST_ANSWER = 0x00140061;
    public const int SV_PARTY_RECRUIT_EDIT_RESPONSE = 0x00140062;
    public const int CL_PARTY_RECRUIT_MEMBER_READY_REQUEST = 0x00140070;
    public const int SV_PARTY_RECRUIT_MEMBER_READY_REQUEST_ANSWER = 0x00140071;
    public const int SV_PARTY_RECRUIT_MEMBER_READY_RESPONSE = 0x00140072;
    public const int SV_PARTY_RECRUIT_WARP_START_NOTIFY = 0x00140080;
    public const int CL_PARTY_RECRUIT_CONDITION_DATA_REQUEST = 0x00140090;
    /// <summary>
    /// A plain pair: the data comes as the notice at 1, where other pages of recruitment have the
    /// answer to the request.
    /// </summary>
    public const int SV_PARTY_RECRUIT_CONDITION_DATA_NOTIFY = 0x00140091;
    public const int SV_PARTY_RECRUIT_LEAVE_NOTIFY = 0x001400A0;
    /// <summary>
    /// In this page the server's notice is at 0, so the request and its answer move up to 1 and 2.
    /// Taking the last digit for the step would go wrong here.
    /// </summary>
    public const int CL_PARTY_RECRUIT_LEAVE_REQUEST = 0x001400A1;
    public const int SV_PARTY_RECRUIT_LEAVE_REQUEST_ANSWER = 0x001400A2;
    public const int CL_PARTY_RECRUIT_OWNER_READY_REQUEST = 0x001400B0;
    public const int SV_PARTY_RECRUIT_OWNER_READY_REQUEST_ANSWER = 0x001400B1;
    public const int SV_PARTY_RECRUIT_OWNER_READY_RESPONSE = 0x001400B2;
    public const int CL_PARTY_RECRUIT_COUNT_MAP_REQUEST = 0x001400C0;
    /// <summary>
    /// Two steps only, and the response is at 1, where joining or starting has the answer.
    /// </summary>
    public const int SV_PARTY_RECRUIT_COUNT_MAP_RESPONSE = 0x001400C1;

    // Achievements
    public const int SV_ACHIEVEMENT_LIST_NOTIFY = 0x00150000;
    public const int CL_ACHIEVEMENT_REWARD_REQUEST = 0x00150002;
    public const int SV_ACHIEVEMENT_REWARD_RESULT = 0x00150003;
    public const int CL_ACHIEVEMENT_ACCEPT_REWARD_REQUEST = 0x00150004;
    /// <summary>
    /// Accepting a reward is an exchange apart from CL_ACHIEVEMENT_REWARD_REQUEST: 0x04 and 0x05
    /// against 0x02 and 0x03.
    /// </summary>
    public const int SV_ACHIEVEMENT_ACCEPT_REWARD_RESULT = 0x00150005;

    // Guidance
    public const int SV_NAVIGATION_ID_NOTIFY = 0x00160000;

    // Skill tree
    public const int SV_SKILL_TREE_DATA_NOTIFY = 0x00170001;
    public const int CL_SKILL_TREE_INFO_REQUEST = 0x00170002;
    public const int SV_SKILL_TREE_INFO_NOTIFY = 0x00170003;
    public const int CL_SKILL_TREE_COMMAND_REQUEST = 0x00170004;
    public const int SV_SKILL_TREE_COMMAND_RESULT = 0x00170005;

    // Status-point allocation
    public const int CL_STAT_ALLOCATION_COMMAND_REQUEST = 0x00180000;
    public const int SV_STAT_ALLOCATION_COMMAND_RESULT = 0x00180001;

    // Player status images, player comment, block list
    public const int CL_MY_PLSTATUS_REQUEST9 = 0x00191100;
    public const int CL_GET_PCSTATUS_NOTIFY9 = 0x00191103;
    /// <summary>
    /// Layouts 10 to 12 are built alike: the base is 0x00191200, 0x00191210 or 0x00191220, and
    /// behind it come own request 0, own notice 1, general notice 2, request for a character 3 and
    /// its result 4. For layout 12, that result is 0x00191224. The numbers are also those of the
    /// status images PLS10, PLS11 and PLS12.
    /// </summary>
    public const int CL_MY_PLSTATUS_REQUEST10 = 0x00191200;
    public const int SV_MY_PLSTATUS_NOTIFY10 = 0x00191201;
    public const int SV_PLSTATUS_NOTIFY10 = 0x00191202;
    /// <summary>
    /// Called NOTIFY, yet it belongs with SV_GET_PCSTATUS_RESULT10, one higher. The same holds for
    /// layouts 11 and 12.
    /// </summary>
    public const int CL_GET_PCSTATUS_NOTIFY10 = 0x00191203;
    public const int SV_GET_PCSTATUS_RESULT10 = 0x00191204;
    public const int CL_MY_PLSTATUS_REQUEST11 = 0x00191210;
    public const int SV_MY_PLSTATUS_NOTIFY11 = 0x00191211;
    public const int SV_PLSTATUS_NOTIFY11 = 0x00191212;
    public const int CL_GET_PCSTATUS_NOTIFY11 = 0x00191213;
    public const int SV_GET_PCSTATUS_RESULT11 = 0x00191214;
    public const int CL_MY_PLSTATUS_REQUEST12 = 0x00191220;
    public const int SV_MY_PLSTATUS_NOTIFY12 = 0x00191221;
    public const int SV_PLSTATUS_NOTIFY12 = 0x00191222;
    public const int CL_GET_PCSTATUS_NOTIFY12 = 0x00191223;
    public const int SV_GET_PCSTATUS_RESULT12 = 0x00191224;
    /// <summary>
    /// Shares the high half 0x0019 with the status images, so comments and block lists are told
    /// from them only by the low half: 0x2000 and 0x2100 against 0x11xx and 0x12xx.
    /// </summary>
    public const int CL_UPDATE_PLAYER_COMMENT_REQUEST = 0x00192000;
    public const int SV_UPDATE_PLAYER_COMMENT_RESULT = 0x00192001;
    public const int CL_UPDATE_BLOCKLIST_NOTIFY = 0x00192100;
    public const int CL_BLOCKLIST_REQUEST = 0x00192101;
    public const int SV_BLOCKLIST_RESULT = 0x00192102;
    /// <summary>
    /// The server has two ids for the block list, the result at 0x102 and this notice. Changing the
    /// list goes by the command at 0x104 or the memo at 0x106, each with its result one higher.
    /// </summary>
    public const int SV_BLOCKLIST_NOTIFY = 0x00192103;
    public const int CL_BLOCKLIST_COMMAND_REQUEST = 0x00192104;
    public const int SV_BLOCKLIST_COMMAND_RESULT = 0x00192105;
    public const int CL_BLOCKLIST_SET_MEMO_REQUEST = 0x00192106;
    public const int SV_BLOCKLIST_SET_MEMO_RESULT = 0x00192107;

    // Movie settings and signage videos
    public const int SV_MOVIE_SEETING_NOTIFY = 0x001A0000;
    public const int SV_SIGNAGE_VIDEO_DATA_NOTIFY = 0x001A0001;
    public const int SV_SIGNAGE_VIDEO_DATA_UPDATE_NOTIFY = 0x001A0002;

    // Tutorial status
    public const int SV_CHARACTER_TUTORIAL_STATUS_LIST_NOTIFY = 0x001B0000;

    // Passive skills
    public const int CL_PASSIVE_SKILL_LIST_REQUEST = 0x001C0000;
    public const int SV_PASSIVE_SKILL_LIST_NOTIFY = 0x001C0001;

    // Events for attribution and analytics
    public const int SV_ADJUST_EVENT_NOTIFY = 0x001D0000;
    public const int SV_REPRO_TRACK_NOTIFY = 0x001D1000;
    public const int SV_REPRO_PROFILES_NOTIFY = 0x001D1001;

    // Store review prompt
    public const int SV_STORE_REVIEW_EVENT_NOTIFY = 0x001E0000;

    // Emotes and photo-mode frames and stamps
    public const int SV_CHARACTER_EMOTE_DATA_NOTIFY = 0x001F0000;
    public const int SV_SCREENSHOT_EMOTE_DATA_NOTIFY = 0x001F0001;
    public const int SV_SCREENSHOT_FRAME_DATA_NOTIFY = 0x001F0002;
    public const int SV_SCREENSHOT_STAMP_DATA_NOTIFY = 0x001F0003;
    /// <summary>
    /// The notices for frames and stamps lie 2 below their requests: 0x04 goes with 0x02, and 0x05
    /// with 0x03.
    /// </summary>
    public const int CL_SCREENSHOT_FRAME_DATA_REQUEST = 0x001F0004;
    public const int CL_SCREENSHOT_STAMP_DATA_REQUEST = 0x001F0005;
    /// <summary>
    /// Layout 2 of the two emote notices lies 6 above the first: 0x00 and 0x06 for characters, 0x01
    /// and 0x07 for screenshots.
    /// </summary>
    public const int SV_CHARACTER_EMOTE_DATA_NOTIFY2 = 0x001F0006;
    public const int SV_SCREENSHOT_EMOTE_DATA_NOTIFY2 = 0x001F0007;
    public const int CL_CHARACTER_EMOTE_REQUEST = 0x001F0008;

    // Dress-up filter
    public const int SV_DRESSUP_FILTER_DATA_NOTIFY = 0x00200000;

    // Inn and bank
    public const int CL_INN_RESERVE_REQUEST = 0x00210000;
    public const int SV_INN_RESERVE_RESULT = 0x00210001;
    public const int CL_INN_STAY_REQUEST = 0x00210002;
    /// <summary>
    /// A stay has two server messages: this result of the request itself, and SV_INN_STAY_RESULT
    /// one higher. Do not take the first for the end of the stay.
    /// </summary>
    public const int SV_INN_STAY_REQUEST_RESULT = 0x00210003;
    public const int SV_INN_STAY_RESULT = 0x00210004;
    public const int CL_BANK_INFO_REQUEST = 0x00211000;
    /// <summary>
    /// The bank begins at 0x1000 under the high half of the inn. As with a stay, the result of the
    /// request and the notice are separate ids, 0x001 and 0x002.
    /// </summary>
    public const int SV_BANK_INFO_REQUEST_RESULT = 0x00211001;
    public const int SV_BANK_INFO_NOTIFY = 0x00211002;
    public const int CL_BANK_COMMAND_REQUEST = 0x00211003;
    public const int SV_BANK_COMMAND_RESULT = 0x00211004;

    // Challenge tower
    public const int CL_CM_TOWER_INFO_REQUEST = 0x00220000;
    public const int SV_CM_TOWER_INFO_RESULT = 0x00220001;
    public const int CL_CM_TOWER_BUY_INFO_REQUEST = 0x00220002;
    /// <summary>
    /// Buying has three ids, request, its result and a notice, at 0x02 to 0x04. Entering has its
    /// own page from 0x100 with the same three steps at 0x102 to 0x104, after the info pair.
    /// </summary>
    public const int SV_CM_TOWER_BUY_INFO_REQUEST_RESULT = 0x00220003;
    public const int SV_CM_TOWER_BUY_INFO_NOTIFY = 0x00220004;
    public const int CL_CM_TOWER_ENTER_INFO_REQUEST = 0x00220100;
    public const int SV_CM_TOWER_ENTER_INFO_RESULT = 0x00220101;
    public const int CL_CM_TOWER_ENTER_REQUEST = 0x00220102;
    public const int SV_CM_TOWER_ENTER_REQUEST_RESULT = 0x00220103;
    public const int SV_CM_TOWER_ENTER_NOTIFY = 0x00220104;

    // Status id map and constant movement data
    public const int SV_CHARACTER_STATUS_ID_MAP_NOTIFY = 0x00230000;
    public const int SV_CONSTANT_MOVEMENT_DATA_NOTIFY = 0x00230001;

    // Box gacha
    public const int CL_BOXGACHA_LIST_REQUEST = 0x00240000;
    /// <summary>
    /// The box gacha goes in threes of request, result and notice, each group 3 higher than the one
    /// before: list 0x00, detail 0x03, play 0x06, confirmed result 0x09, and so on to 0x15.
    /// </summary>
    public const int SV_BOXGACHA_LIST_RESULT = 0x00240001;
    public const int SV_BOXGACHA_LIST_NOTIFY = 0x00240002;
    public const int CL_BOXGACHA_DETAIL_REQUEST = 0x00240003;
    public const int SV_BOXGACHA_DETAIL_RESULT = 0x00240004;
    public const int SV_BOXGACHA_DETAIL_NOTIFY = 0x00240005;
    public const int CL_BOXGACHA_PLAY_REQUEST = 0x00240006;
    public const int SV_BOXGACHA_PLAY_RESULT = 0x00240007;
    public const int SV_BOXGACHA_PLAY_NOTIFY = 0x00240008;
    public const int CL_BOXGACHA_RESULT_CONFIRMED_REQUEST = 0x00240009;
    public const int SV_BOXGACHA_RESULT_CONFIRMED_RESULT = 0x0024000A;
    public const int SV_BOXGACHA_RESULT_CONFIRMED_NOTIFY = 0x0024000B;
    public const int CL_BOXGACHA_ATTENTION_CONFIRMED_REQUEST = 0x0024000C;
    public const int SV_BOXGACHA_ATTENTION_CONFIRMED_RESULT = 0x0024000D;
    public const int SV_BOXGACHA_ATTENTION_CONFIRMED_NOTIFY = 0x0024000E;
    public const int CL_BOXGACHA_RECEIVE_BOX_INFO_REQUEST = 0x0024000F;
    /// <summary>
    /// This group crosses a carry: request 0x0F, result 0x10, notice 0x11.
    /// </summary>
    public const int SV_BOXGACHA_RECEIVE_BOX_INFO_RESULT = 0x00240010;
    public const int SV_BOXGACHA_RECEIVE_BOX_INFO_NOTIFY = 0x00240011;
    public const int CL_BOXGACHA_ITEM_COMMAND_REQUEST = 0x00240012;
    public const int SV_BOXGACHA_ITEM_COMMAND_RESULT = 0x00240013;
    public const int SV_BOXGACHA_ITEM_COMMAND_NOTIFY = 0x00240014;
    public const int CL_BOXGACHA_LEFT_INFO_REQUEST = 0x00240015;
    public const int SV_BOXGACHA_LEFT_INFO_RESULT = 0x00240016;
    public const int SV_BOXGACHA_LEFT_INFO_NOTIFY = 0x00240017;
    public const int CL_BOXGACHA_BANNER_REQUEST = 0x00240018;
    public const int SV_BOXGACHA_BANNER_RESULT = 0x00240019;
    /// <summary>
    /// Breaks the row of threes: after the request 0x18 and the result 0x19 comes 0x20 and not
    /// 0x1A. A notice worked out as request plus 2 would be wrong for this group.
    /// </summary>
    public const int SV_BOXGACHA_BANNER_NOTIFY = 0x00240020;

    // Guilds
    public const int CL_GUILD_COMMAND_REQUEST = 0x00250000;
    /// <summary>
    /// The command has only request and notice, so the groups of three behind it start at 0x02:
    /// creating 0x02 to 0x04, info 0x05 to 0x07, editing 0x08 to 0x0A. Guild chat is elsewhere, at
    /// 0x0000020B and 0x0000020E.
    /// </summary>
    public const int SV_GUILD_COMMAND_NOTIFY = 0x00250001;
    public const int CL_GUILD_CREATE_REQUEST = 0x00250002;
    public const int SV_GUILD_CREATE_RESULT = 0x00250003;
    public const int SV_GUILD_CREATE_NOTIFY = 0x00250004;
    public const int CL_GUILD_INFO_REQUEST = 0x00250005;
    public const int SV_GUILD_INFO_RESULT = 0x00250006;
    public const int SV_GUILD_INFO_NOTIFY = 0x00250007;
    public const int CL_GUILD_INFO_EDIT_REQUEST = 0x00250008;
    public const int SV_GUILD_INFO_EDIT_RESULT = 0x00250009;
    public const int SV_GUILD_INFO_EDIT_NOTIFY = 0x0025000A;
    public const int CL_GUILD_MEMBER_LEAVE_REQUEST = 0x0025000B;
    public const int SV_GUILD_MEMBER_LEAVE_RESULT = 0x0025000C;
    public const int SV_GUILD_MEMBER_LEAVE_NOTIFY = 0x0025000D;
    public const int CL_GUILD_MEMBER_PERMISSION_REQUEST = 0x0025000E;
    public const int SV_GUILD_MEMBER_PERMISSION_RESULT = 0x0025000F;
    /// <summary>
    /// Third of the group that starts at 0x0E, so the last digit carries: 0x0E, 0x0F, 0x10.
    /// </summary>
    public const int SV_GUILD_MEMBER_PERMISSION_NOTIFY = 0x00250010;
    public const int CL_GUILD_FUND_DEPOSIT_REQUEST = 0x00250011;
    public const int SV_GUILD_FUND_DEPOSIT_RESULT = 0x00250012;
    public const int SV_GUILD_FUND_DEPOSIT_NOTYFY = 0x00250013;
    public const int CL_GUILD_FUND_HISTORY_REQUEST = 0x00250014;
    public const int SV_GUILD_FUND_HISTORY_RESULT = 0x00250015;
    public const int SV_GUILD_FUND_HISTORY_NOTYFY = 0x00250016;
    public const int CL_GUILD_FUND_ITEM_BUY_REQUEST = 0x00250017;
    public const int SV_GUILD_FUND_ITEM_BUY_RESULT = 0x00250018;
    public const int SV_GUILD_FUND_ITEM_BUY_NOTYFY = 0x00250019;
    public const int CL_GUILD_FUND_ITEM_INFO_REQUEST = 0x0025001A;
    /// <summary>
    /// Follows its request directly, with no RESULT between them as in the groups of three above.
    /// </summary>
    public const int SV_GUILD_FUND_ITEM_INFO_NOTYFY = 0x0025001B;
    public const int SV_GUILD_ONLINE_LIST_NOTYFY = 0x0025001C;

    // Item pool
    public const int CL_ITEM_POOL_INFO_LIST_REQUEST = 0x00260000;
    public const int SV_ITEM_POOL_INFO_LIST_RESULT = 0x00260001;
    public const int SV_ITEM_POOL_INFO_LIST_NOTIFY = 0x00260002;
    public const int CL_ITEM_POOL_INFO_DETAIL_REQUEST = 0x00260003;
    public const int SV_ITEM_POOL_INFO_DETAIL_RESULT = 0x00260004;
    public const int SV_ITEM_POOL_INFO_DETAIL_NOTIFY = 0x00260005;
    public const int CL_ITEM_POOL_INFO_DETAIL_BUY_REQUEST = 0x00260006;
    /// <summary>
    /// Buying ends with this result; the list and the detail each have a notice after theirs.
    /// </summary>
    public const int SV_ITEM_POOL_INFO_DETAIL_BUY_RESULT = 0x00260007;

    // Point store and subscription
    public const int CL_BILLING_SHOP_ITEM_LIST_REQUEST = 0x00270000;
    public const int SV_BILLING_SHOP_ITEM_LIST_RESULT = 0x00270001;
    public const int SV_BILLING_SHOP_ITEM_LIST_NOTIFY = 0x00270002;
    public const int CL_BILLING_SHOP_SUBSCRIPTON_REQUEST = 0x00270003;
    /// <summary>
    /// The store goes in threes as well: the item list at 0x00 to 0x02, the subscription at 0x03 to
    /// 0x05.
    /// </summary>
    public const int SV_BILLING_SHOP_SUBSCRIPTON_RESULT = 0x00270004;
    public const int SV_BILLING_SHOP_SUBSCRIPTON_NOTIFY = 0x00270005;

    // Reward ads
    public const int CL_REWARD_AD_WATCH_START_REQUEST = 0x00280000;
    public const int SV_REWARD_AD_WATCH_START_RESULT = 0x00280001;
    /// <summary>
    /// Stands alone between the start, 0x00 and 0x01, and the finish, 0x03 and 0x04. From here on
    /// the requests are odd, where the start request was even.
    /// </summary>
    public const int CL_REWARD_AD_WATCH_EVENT_NOTIFY = 0x00280002;
    public const int CL_REWARD_AD_WATCH_FINISH_REQUEST = 0x00280003;
    public const int SV_REWARD_AD_WATCH_FINISH_RESULT = 0x00280004;
    public const int CL_REWARD_AD_WATCH_REWARD_REQUEST = 0x00280005;
    public const int SV_REWARD_AD_WATCH_REWARD_RESULT = 0x00280006;
    public const int CL_REWARD_AD_STATUS_REQUEST = 0x00280007;
    /// <summary>
    /// The reply to the status request is named NOTIFY, while start, finish and reward end in
    /// RESULT.
    /// </summary>
    public const int SV_REWARD_AD_STATUS_NOTIFY = 0x00280008;

    // Collections
    public const int SV_VIEW_COLLECTION_ITEM_NOTIFY = 0x00300000;
    public const int SV_COLLECTION_DATA_LIST_NOTIFY = 0x00300001;
    public const int CL_COLLECTION_ITEM_DATA_LIST_REQUEST = 0x00300002;
    public const int SV_COLLECTION_ITEM_DATA_LIST_NOTIFY = 0x00300003;
    public const int CL_COLLECTION_COMPLETE_REWARD_RECEIVE = 0x00300004;
    public const int SV_COLLECTION_COMPLETE_REWARD_RESULT = 0x00300005;

    // Limited events
    public const int SV_LIMITED_EVENT_INFORMATION_NOTIFY = 0x00400000;

    // Single-image guidance
    public const int CL_SINGLE_IMAGE_NAVI_DISPLAY_REQUEST = 0x00410010;
    public const int SV_SINGLE_IMAGE_NAVI_DISPLAY_NOTIFY = 0x00410011;

    // World-object images and character position lists
    public const int SV_DRAWOBJECTMANAGER_DELETE_NOTIFY = 0x10000106;
    /// <summary>
    /// Layouts go up by 2, with the result one above its request: the request of layout n is
    /// 0x1000010B + 2 * (n - 6). For layout 9 that is 0x10000111, with the result at 0x10000112.
    /// </summary>
    public const int CL_DRAWOBJECTMANAGER_RENEWREQUEST6 = 0x1000010B;
    public const int SV_DRAWOBJECTMANAGER_RENEWRESULT6 = 0x1000010C;
    public const int CL_DRAWOBJECTMANAGER_RENEWREQUEST7 = 0x1000010D;
    public const int SV_DRAWOBJECTMANAGER_RENEWRESULT7 = 0x1000010E;
    public const int CL_DRAWOBJECTMANAGER_RENEWREQUEST8 = 0x1000010F;
    public const int SV_DRAWOBJECTMANAGER_RENEWRESULT8 = 0x10000110;
    public const int CL_DRAWOBJECTMANAGER_RENEWREQUEST9 = 0x10000111;
    public const int SV_DRAWOBJECTMANAGER_RENEWRESULT9 = 0x10000112;
    public const int SV_CHARAPOSLIST_NOTIFY = 0x10000201;

    // Quick login and reconnect login
    public const int CL_QUICKLOGIN_REQUEST = 0x20000000;
    /// <summary>
    /// Its good result is in the subject of the session, SV_RECONNECT_LOGIN_REQUEST_RESULT_OK,
    /// 0x00010011.
    /// </summary>
    public const int CL_RECONNECT_LOGIN_REQUEST = 0x20000001;

    // Game-master tools
    public const int SV_GM_AREAWARPLIST_NOTIFY = 0x30000001;
    /// <summary>
    /// Mind the zeros: 0x3000xxxx is this group, while 0x0003xxxx holds dialogs, repair and more.
    /// </summary>
    public const int SV_GM_OPEN_ITEM_VIEWER_WINDOW_NOTITY = 0x30000101;
    public const int SV_GM_ITEM_VIEWER_STOCK_INFO_NOTIFY = 0x30000102;

    // Ping
    public const int SV_SERVER_PING_REQUEST = 0x40000001;
    /// <summary>
    /// Pings go both ways. The prefix says who sends this message, and the word after it who began:
    /// here the client replies to the server's ping.
    /// </summary>
    public const int CL_SERVER_PING_RESPONSE = 0x40000002;
    public const int CL_CLIENT_PING_REQUEST = 0x40000011;
    /// <summary>
    /// The server's reply to a ping that the client began. This pair lies 0x10 above the other,
    /// 0x11 and 0x12 against 0x01 and 0x02, so a reply cannot be credited to the wrong direction.
    /// </summary>
    public const int SV_CLIENT_PING_RESPONSE = 0x40000012;
}

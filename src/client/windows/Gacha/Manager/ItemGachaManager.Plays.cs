/*
 * Follows each play and each bonus prize from request to result, per GachaType. playStart and
 * bonusGetItemStart need a loaded data set; they keep what was asked for and set REQUESTING. The
 * answer moves that on to RESULT_WAITING, and the response moves it to RESULT and puts the result
 * and the new user data into the data set. Each of these steps counts only from the state before
 * it, while a code other than 0 leads to ERROR or MAINTENANCE from any state. With samples no
 * request is sent, but the state still becomes REQUESTING.
 */
using System.Globalization;
using static yxMobile.ItemGachaDataSet;

namespace yxMobile;

/// <summary>
/// Plays and bonus prizes: a request, an answer that takes or refuses it, and the result. Each request has a name that the server never pays twice.
/// </summary>
public sealed partial class ItemGachaManager
{
    /// <summary>
    /// Goes up with every id that is made, for plays and bonus prizes alike, also when the request
    /// is then refused.
    /// </summary>
    private int m_generateId;

    public enum PlayMode
    {
        /// <summary>
        /// The number itself is sent to the server, so the order counts: NONE is 0, ONE is 1 and
        /// GACHA_POINT is 7. A new mode in the middle would shift those after it.
        /// </summary>
        NONE, ONE, BULK, FREE, FIRST_FREE, SECOND_HALF, LOTTERY, GACHA_POINT,

        // The same without the money for it
        POINT_ONE = 100, POINT_BULK, POINT_SECOND_HALF, POINT_GACHA_POINT
    }

    public enum GachaPlayResult
    {
        /// <summary>
        /// recvPlayResponse casts the code in the header to this, so the numbers must stay as the
        /// server sends them.
        /// </summary>
        OK = 0, ERROR_ETC = -1, ERROR_INVALID_PARAM = -2, ERROR_DISABLE = -3, MAINTENANCE = -4, ERROR_REQ_TIMEOUT = -5, ERROR_CACHE_DATA = -6,
        ERROR_PROCESSING = -7, ERROR_ENDED = -8, ERROR_BOSS = -9, ERROR_AREAWARP = -10, ERROR_DEAD = -11, ERROR_POINT = -100, ERROR_EXPIRE = -101,
        ERROR_TICKET = -102, ERROR_STATUS = -103, ERROR_PLAYED = -104, ERROR_STAR = -105, ERROR_GACHA_POINT = -106,
        ERROR_GACHA_POINT_UNSUPPORTED = -107
    }

    /// <summary>Plays the gacha that is loaded. The server never hears of samples: it would take money for them.</summary>
    /// <returns>False when the connection takes no request now.</returns>
    public bool playStart(GachaType type, PlayMode playMode)
    {
        // Without a loaded gacha there is no id to play, and nothing is sent.
        if (getItemGachaDataSet(type) is not { } gacha)
        {
            return false;
        }
        var play = new PlayData
        {
            m_playMode = playMode,
            m_gachaId = gacha.m_gachaId,
            m_transactionId = generateBaseTransactionId(type),
            m_playCount = playMode == PlayMode.BULK ? gacha.getBulkCount() : 1,
            m_useGeneralFreeTicket = playMode == PlayMode.FREE && gacha.isGeneralFreeTicket(),
        };
        // Sent before anything is stored. When it is refused, the play data and state from before
        // stay untouched.
        if (!m_useDebug && !requestPlay(type, play.m_gachaId, playMode, play.m_playCount, play.m_useGeneralFreeTicket, play.m_transactionId))
        {
            return false;
        }
        // The data is in place before the state changes, so whoever sees REQUESTING finds the play
        // that belongs to it.
        getStateData(type)!.m_playData = play;
        changePlayState(type, PlayState.REQUESTING);
        return true;
    }

    public bool requestPlay(GachaType type, string gachaId, PlayMode playMode, int playCount, bool useGeneralFreeTicket, string transactionIdCl) =>
        Requests.clientGachaPlayRequest(0, (int)type, gachaId, (int)playMode, playCount, useGeneralFreeTicket, transactionIdCl, 0);

    /// <summary>Takes a prize for the stars.</summary>
    /// <returns>False without a prize, and when the connection takes no request now.</returns>
    public bool bonusGetItemStart(GachaType type, string bonusGachaItemId)
    {
        // An empty id means that no prize has been chosen.
        if (bonusGachaItemId.Length == 0 || getItemGachaDataSet(type) is not { } gacha)
        {
            return false;
        }
        var bonus = new BonusData
        {
            m_gachaId = gacha.m_gachaId,
            m_bonusGachaItemId = bonusGachaItemId,
            m_transactionId = generateBaseTransactionId(type),
        };
        // As with a play, a refused request leaves the bonus data and state as they were.
        if (!m_useDebug && !requestBonusGetItem(type, bonus.m_gachaId, bonusGachaItemId, bonus.m_transactionId))
        {
            return false;
        }
        getStateData(type)!.m_bonusData = bonus;
        changeBonusState(type, BonusState.REQUESTING);
        return true;
    }

    public bool requestBonusGetItem(GachaType type, string gachaId, string bonusGachaItemId, string transactionIdCl) =>
        Requests.clientGachaBonusGetItemRequest(0, (int)type, gachaId, bonusGachaItemId, transactionIdCl, 0);

    public string generateBaseTransactionId(GachaType type)
    {
        m_generateId++;
        // The counter keeps two ids apart even when character, kind and time are the same. The
        // invariant culture keeps the text free of the device's number and date formats.
        return Util.makeMD5String(string.Create(CultureInfo.InvariantCulture, $"transaction_{Game.m_myCharacterId}_{type}_{m_generateId}_{Now}"));
    }

    /// <summary>What the player reads about a prize that was won.</summary>
    public static string makeGetItemDescription(string itemName, int itemCount, int rareLevel, bool bonus)
    {
        // A single prize is called by its name alone, and the count comes in only from two on.
        string name = itemCount < 2 ? itemName
            : Texts.GACHA_PRIZE_COUNT.Replace("<NAME>", itemName).Replace("<NUM>", itemCount.ToString(CultureInfo.InvariantCulture));
        string text = (bonus ? Texts.GACHA_WON_BONUS : Texts.GACHA_WON).Replace("<NAME>", name);
        // Level 3 adds a second line that ends in "★★★". Below 1 there is no such line, which also
        // keeps a negative length away from the string constructor.
        return rareLevel < 1 ? text : $"{text}\n{Texts.GACHA_RARITY}{new string('★', rareLevel)}";
    }

    private void recvPlayAnswer(BinaryAdapter body)
    {
        if (ReadHeader(body, hasTransaction: true) is not { } header || FailPlay(header))
        {
            return;
        }
        // A late or repeated answer does not set a play back that has already moved on.
        if (getPlayState(header.Type) == PlayState.REQUESTING)
        {
            changePlayState(header.Type, PlayState.RESULT_WAITING);
        }
    }

    private void recvPlayResponse(BinaryAdapter body)
    {
        if (ReadHeader(body, hasTransaction: true) is not { } header)
        {
            return;
        }
        // Asked before FailPlay ends the method: a play refused for want of points suggests that
        // the balance held here is out of date.
        if ((GachaPlayResult)header.Code is GachaPlayResult.ERROR_POINT or GachaPlayResult.ERROR_GACHA_POINT)
        {
            AskForPoints();
        }
        if (FailPlay(header))
        {
            return;
        }
        // Only a waiting play moves to RESULT. In another state the data below is taken all the
        // same.
        if (getPlayState(header.Type) == PlayState.RESULT_WAITING)
        {
            changePlayState(header.Type, PlayState.RESULT);
        }
        // Prizes are matched against the lineup of this data set, so without it the result is not
        // read.
        if (getItemGachaDataSet(header.Type) is not { } gacha)
        {
            return;
        }
        var result = new PlayResultData();
        if (body.readInt32() > 0)
        {
            ReadPlayResult(result, gacha, body);
            if (header.Type is GachaType.DRESSUP or GachaType.SPECIAL)
            {
                // Of all kinds, only these two write the points from the result into the player's
                // status.
                Game.m_myStatus.m_miniKxPoint = result.m_miniKxPoint;
            }
        }
        // Must be read before the new user data replaces the old. With 3 stars before the play and
        // 4 after it, this holds 3. Without user data it is 0.
        result.m_prevSliverStarNum = gacha.m_userData?.m_silverStarNum ?? 0;
        result.m_prevGoldStarNum = gacha.m_userData?.m_goldStarNum ?? 0;
        if (body.readInt32() > 0)
        {
            // The result and the data set share one object, so a change to one shows in the other.
            UserData user = gacha.m_userData = result.m_userData = ReadUser(body);
            if (gacha.getGachaListInfoData(user.m_gachaId) is { } listed)
            {
                // The entry in the list keeps its own copy of the stars and bonus count, which
                // would otherwise still show those from before the play.
                listed.m_sliverStarNum = user.m_silverStarNum;
                listed.m_canBonusExchange = user.m_canBonusExchange;
            }
        }
        gacha.m_playResultData = result;
    }

    /// <summary>
    /// Any code but 0 is a failure and sets the state, whatever it was. True tells the caller to
    /// stop reading.
    /// </summary>
    private bool FailPlay(Header header)
    {
        bool maintained = header.Code == UnderMaintenance;
        if (header.Code != 0)
        {
            changePlayState(header.Type, maintained ? PlayState.MAINTENANCE : PlayState.ERROR);
        }
        return header.Code != 0;
    }

    private void recvBonusAnswer(BinaryAdapter body)
    {
        if (ReadHeader(body, hasTransaction: true) is not { } header || FailBonus(header))
        {
            return;
        }
        // Only a request that is still open moves on, as in recvPlayAnswer.
        if (getBonusState(header.Type) == BonusState.REQUESTING)
        {
            changeBonusState(header.Type, BonusState.RESULT_WAITING);
        }
    }

    private void recvBonusResponse(BinaryAdapter body)
    {
        if (ReadHeader(body, hasTransaction: true) is not { } header || FailBonus(header))
        {
            return;
        }
        // Only a bonus that waits for its result moves on, but the data below is read in any
        // state.
        if (getBonusState(header.Type) == BonusState.RESULT_WAITING)
        {
            changeBonusState(header.Type, BonusState.RESULT);
        }
        if (getItemGachaDataSet(header.Type) is not { } gacha)
        {
            return;
        }
        var result = new BonusGetItemResultData();
        if (body.readInt32() > 0)
        {
            body.skipInt16();
            // The time comes from the client, not from the message.
            result.m_getDate = Now;
            result.m_gachaId = body.readString8S();
            result.m_publicFrom = ReadTime(body);
            result.m_publicTo = ReadTime(body);
            result.m_gachaName = body.readString8S();
            result.m_getItem = ReadGetItem(gacha, bonus: true, body);
        }
        if (body.readInt32() > 0)
        {
            // Shared with the data set, as after a play.
            gacha.m_userData = result.m_userData = ReadUser(body);
        }
        gacha.m_bonusGetItemResultData = result;
    }

    /// <summary>
    /// The counterpart of FailPlay for the bonus state, which is kept apart from that of the plays.
    /// </summary>
    private bool FailBonus(Header header)
    {
        bool maintained = header.Code == UnderMaintenance;
        if (header.Code != 0)
        {
            changeBonusState(header.Type, maintained ? BonusState.MAINTENANCE : BonusState.ERROR);
        }
        return header.Code != 0;
    }

    private static void ReadPlayResult(PlayResultData to, ItemGachaDataSet gacha, BinaryAdapter body)
    {
        // The fields carry no names in the message, so the reads must stay in this order and with
        // these widths, or everything after them is read wrongly.
        body.skipInt16();
        to.m_getDate = Now;
        to.m_gachaId = body.readString8S();
        to.m_publicFrom = ReadTime(body);
        to.m_publicTo = ReadTime(body);
        to.m_gachaName = body.readString8S();
        // Arguments are evaluated as they are written, so the free points are read first and the
        // paid ones second.
        to.m_miniKxPoint = new(free: body.readInt64(), paid: body.readInt64());
        to.m_isComplete = ReadFlag(body);
        to.m_isNewItem = ReadFlag(body);
        to.m_rareLevel = body.readInt32();
        // Sorted as in the lineup. Prizes that are not in it get int.MaxValue and go last, and
        // equal ones keep the order of the message. A missing list stays null.
        to.m_getItemList = ReadLongList(body, from => ReadGetItem(gacha, bonus: false, from))?
            .OrderBy(static item => item.m_prizeData?.m_sortOrder ?? int.MaxValue).ToArray();
        to.m_giftText = convertLabelLineBreaks(body.readString16S());
    }

    private static GetItemData ReadGetItem(ItemGachaDataSet gacha, bool bonus, BinaryAdapter body)
    {
        var item = new GetItemData();
        body.skipInt16();
        item.m_gachaItemId = body.readString8S();
        item.m_payItemId = body.readInt32();
        item.m_name = body.readString8S();
        item.m_description = convertLabelLineBreaks(body.readString16S());
        item.m_itemCount = body.readInt16();
        item.m_isNewItem = ReadFlag(body);
        item.m_appExtText = body.readString16S();
        // Read to its end before the lineup is searched, so the next item starts at the right
        // place whether or not a prize matches.
        SkipReserve(body);
        // Without a match, or without a lineup, the item keeps the name and description from the
        // message and has no m_prizeData.
        if (Array.Find(gacha.m_lineupItemList ?? [], prize => prize.m_gachaItemId == item.m_gachaItemId) is { } prize)
        {
            item.m_prizeData = prize;
            // The name in the message wins, and the one from the lineup only fills a gap.
            item.m_name = item.m_name.Length > 0 ? item.m_name : prize.m_name;
            item.m_description = makeGetItemDescription(item.m_name, item.m_itemCount, prize.m_rareLevel, bonus);
            // Comes after the description, which puts in the count by itself. "Cap" won three
            // times is described from "Cap" and 3, and only then becomes "Cap x 3".
            item.m_name = item.m_itemCount > 1 ? $"{item.m_name} x {item.m_itemCount}" : item.m_name;
        }
        return item;
    }

    /// <summary>The play under way.</summary>
    public sealed class PlayData
    {
        public PlayMode m_playMode = PlayMode.ONE;
        public int m_playCount;
        public bool m_useGeneralFreeTicket;
        /// <summary>
        /// Both are fixed when the play starts, so a gacha loaded later does not change which one
        /// was played.
        /// </summary>
        public string m_gachaId = "", m_transactionId = "";
    }

    /// <summary>The bonus prize that is being taken.</summary>
    public sealed class BonusData
    {
        public string m_gachaId = "", m_bonusGachaItemId = "", m_transactionId = "";
    }
}

/*
 * Keeps one StateData for each kind of gacha and lets callers read or change it by that kind.
 * Reads and writes find the record through getStateData; where there is none, a read falls back to
 * INIT, 0 or null and a write does nothing. The load, play and bonus states move independently of
 * each other, but their changes go through Stamped and share one time stamp. clearErrorStatus puts
 * back only those states that stand on an error or on maintenance.
 */
namespace yxMobile;

/// <summary>What the windows ask about a kind of gacha.</summary>
public sealed partial class ItemGachaManager
{
    public enum GachaType
    {
        /// <summary>
        /// DRESSUP, SPECIAL and LOTTERY are the indexes 0 to 2 into m_stateData, for which cleanup
        /// creates three records. A new kind before MAX needs one more record there. NONE is -1, an
        /// index outside the array, so getStateData gives null for it.
        /// </summary>
        NONE = -1, DRESSUP, SPECIAL, LOTTERY, MAX
    }

    public enum LoadState
    {
        INIT, LOAD_WAITING, LOADED, ERROR, MAINTENANCE
    }

    public enum PlayState
    {
        INIT, REQUESTING, RESULT_WAITING, RESULT, RESULT_ASKED, ERROR, MAINTENANCE
    }

    public enum BonusState
    {
        INIT, REQUESTING, RESULT_WAITING, RESULT, RESULT_ASKED, ERROR, MAINTENANCE
    }

    public enum GachaInfoResult
    {
        OK = 0, ERROR_ETC = -1, ERROR_INVALID_PARAM = -2, ERROR_DISABLE = -3, MAINTENANCE = -4, ERROR_REQ_TIMEOUT = -5, ERROR_CACHE_DATA = -6,
        ERROR_EXPIRE = -101, ERROR_STATUS = -103
    }

    /// <returns>Null for no kind, and before the first clean-up.</returns>
    public StateData? getStateData(GachaType type) => m_stateData.ElementAtOrDefault((int)type);

    public ItemGachaDataSet? getItemGachaDataSet(GachaType type) => getStateData(type)?.m_itemGachaDataSet;

    /// <summary>
    /// Without a record the assignment is skipped, so the data set is dropped silently.
    /// </summary>
    public void updateItemGachaDataSet(GachaType type, ItemGachaDataSet dataSet) => getStateData(type)?.m_itemGachaDataSet = dataSet;

    /// <summary>
    /// INIT can mean a record that has not loaded or no record at all; getStateData tells the two
    /// apart.
    /// </summary>
    public LoadState getLoadState(GachaType type) => getStateData(type)?.m_loadState ?? LoadState.INIT;

    public PlayState getPlayState(GachaType type) => getStateData(type)?.m_playState ?? PlayState.INIT;

    public BonusState getBonusState(GachaType type) => getStateData(type)?.m_bonusState ?? BonusState.INIT;

    /// <summary>
    /// The fallback 0 equals GachaInfoResult.OK, so a 0 alone does not prove that a message has
    /// arrived.
    /// </summary>
    public int getLastResultCode(GachaType type) => getStateData(type)?.m_lastResultCode ?? 0;

    /// <summary>
    /// Goes around Stamped: a new code is no change of state and leaves m_debugStartTime alone.
    /// </summary>
    public void setLastResultCode(GachaType type, int code) => getStateData(type)?.m_lastResultCode = code;

    public void changeLoadState(GachaType type, LoadState newState) => Stamped(type)?.m_loadState = newState;

    public void changePlayState(GachaType type, PlayState newState) => Stamped(type)?.m_playState = newState;

    public void changeBonusState(GachaType type, BonusState newState) => Stamped(type)?.m_bonusState = newState;

    /// <summary>The player has read about the error.</summary>
    public void clearErrorStatus(GachaType type)
    {
        // Each state is tested by itself, so a failed play goes back to INIT while a list that is
        // LOADED stays loaded. m_lastResultCode keeps its value.
        if (getLoadState(type) is LoadState.ERROR or LoadState.MAINTENANCE)
        {
            changeLoadState(type, LoadState.INIT);
        }
        if (getPlayState(type) is PlayState.ERROR or PlayState.MAINTENANCE)
        {
            changePlayState(type, PlayState.INIT);
        }
        if (getBonusState(type) is BonusState.ERROR or BonusState.MAINTENANCE)
        {
            changeBonusState(type, BonusState.INIT);
        }
    }

    /// <summary>The window has taken the result.</summary>
    [Spare]
    public void PlayAsked(GachaType type)
    {
        // Only RESULT moves on. A second call finds RESULT_ASKED and changes neither the state nor
        // the time.
        if (getPlayState(type) == PlayState.RESULT)
        {
            changePlayState(type, PlayState.RESULT_ASKED);
        }
    }

    /// <inheritdoc cref="PlayAsked"/>
    [Spare]
    public void BonusAsked(GachaType type)
    {
        if (getBonusState(type) == BonusState.RESULT)
        {
            changeBonusState(type, BonusState.RESULT_ASKED);
        }
    }

    public bool isEnablePlayGacha(GachaType type) => true;

    public bool isEnableBonusGetItem(GachaType type) => true;

    private StateData? Stamped(GachaType type)
    {
        StateData? state = getStateData(type);
        // The stamp is set even when the new state equals the old one, and a change of any of the
        // three states overwrites it.
        state?.m_debugStartTime = JavaSystem.currentTimeMillisStatic();
        return state;
    }

    public sealed class StateData
    {
        /// <summary>As the last load asked for it.</summary>
        public string m_openGachaId = "";
        /// <summary>
        /// INIT is the zero value of all three state enums, so a new record starts there without a
        /// constructor.
        /// </summary>
        public LoadState m_loadState;
        public PlayState m_playState;
        public PlayData? m_playData;
        public BonusState m_bonusState;
        public BonusData? m_bonusData;

        /// <summary>Of the last message about this kind.</summary>
        public int m_lastResultCode;
        public ItemGachaDataSet? m_itemGachaDataSet;

        /// <summary>When a state changed last, on the millisecond clock.</summary>
        public long m_debugStartTime;

        /// <summary>
        /// Leaves m_openGachaId and m_lastResultCode as they are, whereas cleanup replaces the
        /// whole record.
        /// </summary>
        [Spare]
        public void clear()
        {
            (m_loadState, m_playState, m_bonusState) = (LoadState.INIT, PlayState.INIT, BonusState.INIT);
            (m_playData, m_bonusData, m_itemGachaDataSet, m_debugStartTime) = (null, null, null, 0);
        }
    }
}

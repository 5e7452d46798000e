/*
 * Moves sample gachas through their load, play and bonus states by the clock. debugProceed handles
 * three kinds, one after the other. For each, debugStateProceed first finishes a waiting load, and
 * only once that is LOADED moves play and bonus from REQUESTING over RESULT_WAITING to RESULT.
 * Every step waits on the one m_debugStartTime of its kind, and the last step stores a result made
 * from the samples.
 */
namespace yxMobile;

/// <summary>With samples, time takes the part of the server: each of its steps lasts a second.</summary>
public sealed partial class ItemGachaManager
{
    /// <summary>
    /// In milliseconds, as the clock it is compared with.
    /// </summary>
    private const long SampleStep = 1000;

    /// <summary>How sample results end.</summary>
    public enum ResultCode
    {
        ERROR = -1, NONE, OK
    }

    public void debugProceed(float oneFrameSpeed)
    {
        debugStateProceed(oneFrameSpeed, GachaType.DRESSUP);
        debugStateProceed(oneFrameSpeed, GachaType.SPECIAL);
        debugStateProceed(oneFrameSpeed, GachaType.LOTTERY);
    }

    public void debugStateProceed(float oneFrameSpeed, GachaType type)
    {
        if (getLoadState(type) == LoadState.LOAD_WAITING)
        {
            debugLoadStateListLoadWaitingProceed(type, oneFrameSpeed);
        }
        // Asked again, since the load may have finished just above; play and bonus can then go on
        // in the same call.
        if (getLoadState(type) != LoadState.LOADED)
        {
            return;
        }
        // Takes at most one step per call: a request that moves to RESULT_WAITING here is looked
        // at again only in the next call.
        switch (getPlayState(type))
        {
            case PlayState.RESULT_WAITING:
                debugPlayStateResultWaitingProceed(type, oneFrameSpeed);
                break;
            case PlayState.REQUESTING:
                debugPlayStateRequestingProceed(type, oneFrameSpeed);
                break;
        }
        switch (getBonusState(type))
        {
            case BonusState.RESULT_WAITING:
                debugBonusStateResultWaitingProceed(type, oneFrameSpeed);
                break;
            case BonusState.REQUESTING:
                debugBonusStateRequestingProceed(type, oneFrameSpeed);
                break;
        }
    }

    public void debugLoadStateListLoadWaitingProceed(GachaType type, float oneFrameSpeed)
    {
        if (IsDue(type))
        {
            updateItemGachaDataSet(type, makeDummyDataSub());
            changeLoadState(type, LoadState.LOADED);
        }
    }

    public void debugPlayStateRequestingProceed(GachaType type, float oneFrameSpeed)
    {
        if (IsDue(type))
        {
            changePlayState(type, PlayState.RESULT_WAITING);
        }
    }

    public void debugPlayStateResultWaitingProceed(GachaType type, float oneFrameSpeed)
    {
        if (IsDue(type) && getStateData(type) is { m_itemGachaDataSet: { } gacha } state)
        {
            // Stored before the state changes, so that the result is there when RESULT is set.
            // Without play data a single play is assumed.
            gacha.m_playResultData = makeDummyPlayResultData(type, (int)ResultCode.OK, state.m_playData?.m_playMode ?? PlayMode.ONE);
            changePlayState(type, PlayState.RESULT);
        }
    }

    public void debugBonusStateRequestingProceed(GachaType type, float oneFrameSpeed)
    {
        if (IsDue(type))
        {
            changeBonusState(type, BonusState.RESULT_WAITING);
        }
    }

    public void debugBonusStateResultWaitingProceed(GachaType type, float oneFrameSpeed)
    {
        // Without a data set there is nowhere to put the result, and the state stays
        // RESULT_WAITING.
        if (IsDue(type) && getStateData(type) is { m_itemGachaDataSet: { } gacha } state)
        {
            gacha.m_bonusGetItemResultData = makeDummyBunusGetItemResultData(type, (int)ResultCode.OK, state.m_bonusData?.m_bonusGachaItemId ?? "");
            changeBonusState(type, BonusState.RESULT);
        }
    }

    /// <summary>
    /// The kind must have state data. With a start at 5000, a step is due from 6000 on.
    /// </summary>
    private bool IsDue(GachaType type) => JavaSystem.currentTimeMillisStatic() - getStateData(type)!.m_debugStartTime >= SampleStep;
}

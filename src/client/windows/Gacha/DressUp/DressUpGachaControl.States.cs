/*
 * Polls the gacha manager once a frame and turns its states into modes of the window. AdjustState
 * picks the follower by m_mode: FollowLoad, FollowPlay or FollowBonus, each of which reads one
 * state of the manager and calls ChangeMode or OpenErrorDialog when the wait is over. While the
 * state still says waiting, nothing changes and the next frame asks again.
 */
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>Follows the gacha manager from page to page.</summary>
public sealed partial class DressUpGachaControl
{
    /// <summary>In each frame.</summary>
    private void AdjustState()
    {
        switch (m_mode)
        {
            case Mode.PLAY_RESULT_PRODUCTION:
                break; // it ends by itself
            case Mode.PLAY_REQUEST_WAIT:
                FollowPlay(Gachas);
                break;
            case Mode.LOADING:
                FollowLoad(Gachas);
                break;
            case Mode.BONUS_REQUEST_WAIT:
                FollowBonus(Gachas);
                break;
            default:
                // From any mode without a case above, a load that has begun brings the loading
                // page back.
                if (Gachas.getLoadState(m_type) == LoadState.LOAD_WAITING)
                {
                    ChangeMode(Mode.LOADING);
                }
                break;
        }
    }

    /// <summary>
    /// States not listed keep the loading page. ChangeMode began a time limit on entering LOADING,
    /// and when it runs out the load state is set to ERROR, which ends up here.
    /// </summary>
    private void FollowLoad(ItemGachaManager gachas)
    {
        switch (gachas.getLoadState(m_type))
        {
            case LoadState.LOADED:
                ChangeMode(Mode.TOP);
                break;
            case LoadState.ERROR:
                OpenErrorDialog(Texts.GACHA_NOT_LOADED, Mode.END);
                break;
            case LoadState.MAINTENANCE:
                OpenErrorDialog(Texts.GACHA_MAINTENANCE, Mode.END);
                break;
        }
    }

    private void FollowPlay(ItemGachaManager gachas)
    {
        switch (gachas.getPlayState(m_type))
        {
            case PlayState.RESULT:
                // Tells the result page what to show when the player leaves it. Going back that
                // way does not pass through ChangeMode, so m_mode stays as it was.
                ReturnOf(m_playResultView).m_returnEnableObj = m_topView.Node;
                ChangeMode(Mode.PLAY_RESULT_PRODUCTION);
                break;
            case PlayState.ERROR:
                OpenErrorDialog(getPlayErrorMessageFromResultCode(gachas.getLastResultCode(m_type)), Mode.TOP);
                // Reports only if the tutorial stands at PLAYED; otherwise the call does nothing.
                sendTutorialGachaError();
                break;
            case PlayState.MAINTENANCE:
                OpenErrorDialog(Texts.GACHA_MAINTENANCE, Mode.END);
                sendTutorialGachaError();
                break;
            // Needed although it does nothing: without it the default would drop a running request
            // back to the first page.
            case PlayState.REQUESTING or PlayState.RESULT_WAITING:
                break;
            default:
                ChangeMode(Mode.TOP);
                break;
        }
    }

    private void FollowBonus(ItemGachaManager gachas)
    {
        switch (gachas.getBonusState(m_type))
        {
            case BonusState.RESULT:
                ReturnOf(m_bonusResultView).m_returnEnableObj = m_topView.Node;
                ChangeMode(Mode.BONUS_RESULT);
                break;
            case BonusState.ERROR:
                OpenErrorDialog(getBonusGetItemErrorMessageFromResultCode(gachas.getLastResultCode(m_type)), Mode.TOP);
                break;
            case BonusState.MAINTENANCE:
                OpenErrorDialog(Texts.GACHA_MAINTENANCE, Mode.END);
                break;
            case BonusState.REQUESTING or BonusState.RESULT_WAITING:
                break;
            // No bonus is under way any more, so the waiting page must not stay.
            default:
                ChangeMode(Mode.TOP);
                break;
        }
    }
}

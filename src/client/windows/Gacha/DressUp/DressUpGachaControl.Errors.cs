/*
 * Leads the window through an error. OpenErrorDialog switches to the error mode, keeps the mode to
 * go to next and shows the message; the answer clears the error status of this gacha type and then
 * leaves, reloads or changes mode. Two static methods turn a result code into the message to show.
 */
using static yxMobile.ItemGachaManager.GachaPlayResult;

namespace yxMobile;

/// <summary>Says what went wrong, and where the window goes afterwards.</summary>
public sealed partial class DressUpGachaControl
{
    private Mode m_errorFinishedNextMode = Mode.END;

    public void OpenErrorDialog(string message, Mode next)
    {
        ChangeMode(Mode.ERROR);
        m_errorFinishedNextMode = next;
        _errorText.Text = message;
        Show(Node, message, Texts.MES_INDEX_COMMON_CLOSE_STR, OnConfirmResult_ErrorDialog);
    }

    public void OnConfirmResult_ErrorDialog(Node dialog)
    {
        Gachas.clearErrorStatus(m_type);
        switch (m_errorFinishedNextMode)
        {
            case Mode.EXIT:
            // This stands before the plain cases for TOP and END, because the guard covers both
            // modes and only an unguided play may get as far as those.
            case Mode.TOP or Mode.END when m_tutorialMode != TutorialMode.NONE: // nothing else leads out of a guided play
                m_simpleDestroy.OnSimpleDestroy();
                break;
            case Mode.TOP:
                Reload();
                break;
            case Mode.END:
                ChangeErrorMode();
                break;
            default:
                ChangeMode(m_errorFinishedNextMode);
                break;
        }
    }

    /// <summary>
    /// A number outside the named cases ends in the general message, which goes through WithCode
    /// like the others.
    /// </summary>
    public static string getPlayErrorMessageFromResultCode(int code) => WithCode(code, (ItemGachaManager.GachaPlayResult)code switch
    {
        ERROR_PROCESSING => Texts.GACHA_PLAY_RUNNING,
        ERROR_ENDED => Texts.GACHA_PLAY_ENDED,
        ERROR_BOSS => Texts.GACHA_PLAY_IN_BOSS_BATTLE,
        ERROR_AREAWARP => Texts.GACHA_PLAY_IN_WARP,
        ERROR_DEAD => Texts.GACHA_PLAY_FALLEN,
        ERROR_POINT => Texts.GACHA_PLAY_FEW_POINTS,
        ERROR_TICKET => Texts.GACHA_PLAY_NO_TICKET,
        ERROR_PLAYED => Texts.GACHA_PLAYED_ALREADY,
        _ => Texts.GACHA_PLAY_FAILED,
    });

    /// <summary>
    /// ERROR_POINT and ERROR_TICKET have no text of their own here and get the general one, as a
    /// bonus is paid for in stars.
    /// </summary>
    public static string getBonusGetItemErrorMessageFromResultCode(int code) => WithCode(code, (ItemGachaManager.GachaPlayResult)code switch
    {
        ERROR_PROCESSING => Texts.GACHA_BONUS_RUNNING,
        ERROR_ENDED => Texts.GACHA_BONUS_ENDED,
        ERROR_BOSS => Texts.GACHA_BONUS_IN_BOSS_BATTLE,
        ERROR_AREAWARP => Texts.GACHA_BONUS_IN_WARP,
        ERROR_DEAD => Texts.GACHA_BONUS_FALLEN,
        ERROR_PLAYED => Texts.GACHA_BONUS_TAKEN_ALREADY,
        ERROR_STAR => Texts.GACHA_BONUS_FEW_STARS,
        _ => Texts.GACHA_BONUS_FAILED,
    });

    private static string WithCode(int code, string message) => message.Replace("<CODE>", $"{code}");
}

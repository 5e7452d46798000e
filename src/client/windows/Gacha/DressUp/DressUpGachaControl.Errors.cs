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
        Show(Node, message, Texts.MES_INDEX_COMMON_CLOSE_STR, nameof(OnConfirmResult_ErrorDialog));
    }

    public void OnConfirmResult_ErrorDialog(Node dialog)
    {
        Gachas?.clearErrorStatus(m_type);
        switch (m_errorFinishedNextMode)
        {
            case Mode.TOP:
                Reload();
                break;
            case Mode.EXIT:
            case Mode.END when m_tutorialMode != TutorialMode.NONE:
                m_simpleDestroy.OnSimpleDestroy();
                break;
            case Mode.END:
                ChangeErrorMode();
                break;
            default:
                ChangeMode(m_errorFinishedNextMode);
                break;
        }
    }

    public static string getPlayErrorMessageFromResultCode(int code) => WithCode(code, (ItemGachaManager.GachaPlayResult)code switch
    {
        ERROR_PROCESSING => 2618,
        ERROR_ENDED => 2619,
        ERROR_BOSS => 2612,
        ERROR_AREAWARP => 2613,
        ERROR_DEAD => 2614,
        ERROR_POINT => 2615,
        ERROR_TICKET => 2616,
        ERROR_PLAYED => 2617,
        _ => 2611,
    });

    public static string getBonusGetItemErrorMessageFromResultCode(int code) => WithCode(code, (ItemGachaManager.GachaPlayResult)code switch
    {
        ERROR_PROCESSING => 2626,
        ERROR_ENDED => 2627,
        ERROR_BOSS => 2621,
        ERROR_AREAWARP => 2622,
        ERROR_DEAD => 2623,
        ERROR_PLAYED => 2625,
        ERROR_STAR => 2624,
        _ => 2620,
    });

    private static string WithCode(int code, int message) => Util.getGameMessage(message).Replace("<CODE>", $"{code}");
}

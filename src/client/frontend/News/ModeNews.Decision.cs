/*
 * Turns the portal's answer into what happens next. Decide maps its status to an auth status, then
 * calls LetIn, shows a dialog through Say, or changes to the sign-in mode. LetIn stores the
 * settings that came with the answer and leads on to the news, directly or after a warning. Say
 * notes the dialog's purpose in m_nTaskIndex, and its button hands the same value to Answered,
 * which quits, goes on to the news or enters the mode anew.
 */
using System.Globalization;

namespace mainMode;

/// <summary>Lets the player in, or says why not.</summary>
public sealed partial class ModeNews
{
    private const int MES_INDEX_CLOSE = 22, MES_INDEX_OPEN_PAGE = 1988, MES_INDEX_END = 1989;
    private const int MES_INDEX_SIGN_IN_AGAIN = 2000, MES_INDEX_AGAIN = 3542;

    /// <summary>As often the sign-in is tried again by itself.</summary>
    private const int MostSignIns = 3;

    private ResizableConfirmDialog? m_errorDialog;

    /// <summary>How often the sign-in has been tried again.</summary>
    private int _signIns;

    private void Decide(GameDataSet game, Answer answer)
    {
        game.setAuthStatus(0);
        switch (answer.Status)
        {
            case "ACCOUNTSTOP":
                game.setAuthStatus(-2);
                Say(Task.TASK_ERROR_EXIT, Or(answer.Reason, Texts.START_SUSPENDED), MES_INDEX_END);
                break;
            case "ACCOUNTWARN" or "OK" or "KZTB_NG":
                game.setAuthStatus(answer.Status switch { "ACCOUNTWARN" => -3, "OK" => 1, _ => 0 });
                // Only OK clears the count here; ACCOUNTWARN and KZTB_NG leave it as it was.
                _signIns = answer.Status == "OK" ? 0 : _signIns;
                LetIn(game, answer);
                break;
            case "NOMEMBER" or "PLOV_NG":
                game.setAuthStatus(-1);
                // The count is raised before the test. Starting from 0, the first and second
                // refusal go to the sign-in mode without a dialog, and the third brings the
                // dialog, since 3 < 3 is false.
                if (++_signIns < MostSignIns)
                {
                    game.setGameMode(GameDataSet.GAMEMODE.CONNECT_ACCOUNT, nameof(ModeNews));
                    return;
                }
                game.setAuthStatus(-4);
                Say(Task.TASK_ERROR_TO_WEB, Texts.START_SIGN_IN_FAILED, MES_INDEX_SIGN_IN_AGAIN);
                break;
            case "MAINTE":
                game.setAuthStatus(-4);
                Say(Task.TASK_ERROR_TO_MIREL_SITE, Or(answer.Reason, Texts.START_SERVER_BUSY), MES_INDEX_OPEN_PAGE);
                break;
            default:
                game.setAuthStatus(-4);
                // A reason in the answer settles the choice without asking about the network. Only
                // an empty reason together with a missing network leads to the retry dialog.
                if (answer.Reason.Length > 0 || Util.isNetworkEnable())
                {
                    Say(Task.TASK_ERROR_TO_WEB, Or(answer.Reason, Texts.START_SERVER_BUSY), MES_INDEX_SIGN_IN_AGAIN);
                }
                else
                {
                    Say(Task.TASK_ERROR_TO_RETRY, Texts.START_NO_NETWORK, MES_INDEX_AGAIN);
                }
                break;
        }
    }

    private void LetIn(GameDataSet game, Answer answer)
    {
        // This check comes first, so while it fails nothing from the answer is stored, and the
        // dialog's button ends in quitting.
        if (!game.m_versionCheckStatus)
        {
            string store = BootOption.isGooglePlay() ? Texts.START_APP_STORE : Texts.START_DOWNLOAD_PAGE;
            Say(Task.TASK_ERROR_TO_MARKET, Texts.START_NEW_VERSION.Replace("<CARRIER_NAME>", store), MES_INDEX_OPEN_PAGE);
            return;
        }
        // Below 1 the default interval holds; otherwise seconds become milliseconds, so 90 gives
        // 90000.
        GameDataSet.setSuspendIntervalCheckMSec(answer.SuspendSeconds < 1 ? GameDataSet.SUSPEND_INTERVAL : answer.SuspendSeconds * 1000L);
        game.setMyMaxCharacterLevel(answer.MaxLevel);
        game.setMyTutorialCleared(answer.IsTutorialCleared);
        Remember(answer);
        // Null leaves the present alarms alone, while an empty list still goes through SetAlarms
        // but does not raise the count.
        if (answer.Alarms is { } alarms)
        {
            SetAlarms(alarms); // an empty list takes the old ones back
            if (alarms.Length > 0)
            {
                Options.addAppAlarmCount();
            }
        }
        // Relies on the status that Decide set for ACCOUNTWARN: the player gets in, but
        // setModeNews waits for the warning's button.
        if (game.m_authStatus == -3)
        {
            Say(Task.TASK_WARN_TO_NEWS, Or(answer.Reason, Texts.START_SUSPENDED), MES_INDEX_CLOSE);
        }
        else
        {
            setModeNews();
        }
    }

    private void Remember(Answer answer)
    {
        // Both options are only switched on here, so an answer without them takes nothing back,
        // and nothing is saved unless one changed.
        bool changed = false;
        if (answer.HasChallengeMap && !Options.isChallengeMap())
        {
            Options.setChallengeMap(true);
            changed = true;
        }
        if (answer.CharacterCount > 0 && !Options.isEnablePlayed())
        {
            Options.setEnablePlayed(true);
            changed = true;
        }
        if (changed)
        {
            Options.save(false);
        }
    }

    private static void SetAlarms(AppAlarmDataSet[] alarms)
    {
        static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
        LocalNotify.setLocalNotifyData([.. alarms.Select(static a => new Dictionary<string, string>
        {
            ["id"] = Text(a.id), ["category"] = Text(a.category), ["text"] = a.text, ["sec"] = Text(a.sec),
        })]);
        LocalNotify.clearAll();
        LocalNotify.setLocalNotifyAll();
    }

    private static string Or(string text, string otherwise) => text.Length > 0 ? text : otherwise;

    private void Say(Task task, string message, int buttonText)
    {
        // Leaving TASK_NEWS_LOAD stops proceed from driving the request and tells keyEventProceed
        // which dialog is up.
        m_nTaskIndex = task;
        m_errorDialog = ResizableConfirmDialog.CreateWindow();
        m_errorDialog.freeSize = true;
        m_errorDialog.InitWindow(message, buttonText, () =>
        {
            // The field is read when the button is pressed, and it is null once CloseWindows has
            // run.
            m_errorDialog?.Close();
            Answered(task);
        });
    }

    private void Answered(Task task)
    {
        switch (task)
        {
            case Task.TASK_WARN_TO_NEWS:
                setModeNews();
                break;
            case Task.TASK_ERROR_EXIT:
                Util.ApplicationQuit(true);
                break;
            case Task.TASK_ERROR_TO_MARKET:
                // Without a store address no page opens, but the app quits all the same.
                if (Game.appVerUpStoreUrl.Length > 0)
                {
                    OpenWebUtil.OpenNewTab(Game.appVerUpStoreUrl);
                }
                Util.ApplicationQuit(true);
                break;
            case Task.TASK_ERROR_TO_MIREL_SITE:
                OpenWebUtil.OpenNewTab(ORV_url.getAccess(ORV_url.ACCESS_INDEX.WEB_MIREL_TOP));
                Game.setGameMode(GameDataSet.GAMEMODE.NEWS, nameof(ModeNews));
                break;
            case Task.TASK_ERROR_TO_WEB:
                _signIns = 0; // the next answer may send the player to the sign-in again
                Services.Find<IModeConnectAccount>(INSTANCEID.GAMEMODE_CONNECT_ACCOUNT)?.restart();
                Game.setGameMode(GameDataSet.GAMEMODE.NEWS, nameof(ModeNews));
                break;
            case Task.TASK_ERROR_TO_RETRY:
                Game.setGameMode(GameDataSet.GAMEMODE.NEWS, nameof(ModeNews));
                break;
        }
    }
}

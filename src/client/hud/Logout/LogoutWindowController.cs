using System.Collections;
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Says goodbye to the server: it gives a key, the player has some seconds to stay, then the request goes out.</summary>
public sealed class LogoutWindowController : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Logout/LogoutWindow";

    private const string m_gameModeName = "CLogoutWindow";

    /// <summary>Seconds: for the player to stay, and for the server to answer.</summary>
    private const float m_autoLogoutTime = 3, m_forceCloseTime = 60;

    private const int LoggedOut = 2, MES_INDEX_TOUCH = 2147, MES_INDEX_PAD = 2148, MES_INDEX_ATTACKED = 3496;

    private GameDataSet? m_iGDS;
    private SendMessage? m_sendMessage;
    private bool _canStay = true, _padText;

    public required WaitingPaper Paper { get; init; }

    public bool isLogoutWait { get; private set; }

    public bool isLogoutCmdReceived { get; private set; }

    public void Run()
    {
        m_iGDS = Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);
        m_sendMessage = Services.Get<SendMessage>(INSTANCEID.SENDMESSAGE);
        (isLogoutWait, isLogoutCmdReceived) = (false, false);
        Tell();
        if (m_iGDS is { } game && m_sendMessage is { } sender)
        {
            Run(LogOut(game, sender));
            Run(ForceClose());
        }
    }

    public void setLogoutCmdReceived(bool recv) => isLogoutCmdReceived = recv;

    /// <summary>A touch or the way back stays in the world.</summary>
    public bool keyEventProceed(MultiKeyInput keys)
    {
        if (_canStay && (keys.oneCheckOffKey(DisplayKeyCode.KEY_TOUCH_1) || keys.oneCheckBack()))
        {
            Services.Find<CSEManager>(INSTANCEID.SE_MANAGER)?.PlaySEJoyCon(CSEManager.JoyConSE.Cancel);
            Scene.Destroy(Node);
        }
        return true;
    }

    public void startDamageMeEffect(int attackGroupId, int attackCharaId) => m_iGDS?.addSystemMessage(Util.getGameMessage(MES_INDEX_ATTACKED), 255, 0, 0, 255);

    public void OpenPlayDiary()
    {
        Scene.Destroy(Node);
        Guard.Run(this, m_gameModeName, static w => w.m_iGDS?.setGameMode(GameDataSet.GAMEMODE.GO_PLAYDIARY, m_gameModeName));
    }

    protected override void Frame()
    {
        if (_canStay && _padText != InputPoller.IsPadMode)
        {
            Tell();
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new LogoutWindowController { Paper = root.Waiting(dims: true) }));

    private void Tell()
    {
        _padText = InputPoller.IsPadMode;
        Paper.Say(_padText ? GPadBtnBadge.ReplaceString(Util.getGameMessage(MES_INDEX_PAD)) : Util.getGameMessage(MES_INDEX_TOUCH));
    }

    private IEnumerator LogOut(GameDataSet game, SendMessage sender)
    {
        game.logoutKey = "";
        sender.logoutSeqStartRequest((int)(m_autoLogoutTime * 100));
        sender.clientGameResultRequest();
        while (game.logoutKey.Length == 0)
        {
            yield return null;
        }
        yield return Wait.RealSeconds(m_autoLogoutTime);
        _canStay = false;
        sender.logoutRequest(game.logoutKey, "AutoLogout");
        isLogoutWait = true;
        if (Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET) is { } options)
        {
            options.setLastGameState(LoggedOut);
            options.save(false);
        }
        while (!isLogoutCmdReceived)
        {
            yield return null;
        }
        OpenPlayDiary();
    }

    private IEnumerator ForceClose()
    {
        yield return Wait.RealSeconds(m_forceCloseTime);
        if (!isLogoutCmdReceived)
        {
            OpenPlayDiary();
        }
    }
}

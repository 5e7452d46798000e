namespace yxMobile;

/// <summary>Asks the server for the character.</summary>
public sealed partial class CCharaMakeWindow
{
    /// <summary>Milliseconds.</summary>
    private const int CREATE_REQUEST_TIMEOUT = 30000;

    private const int NoSlot = -4;

    /// <summary>In milliseconds of the client's clock; -1 while no answer is awaited.</summary>
    private long m_requestTime = -1;

    public void OnClickStart()
    {
        if (Game is not { } game)
        {
            return;
        }
        game.m_gsId = 1; // where all begin
        if (!Auto.isConnected())
        {
            List.startAutoConnect("CREATE");
        }
        setMode(Mode.Regist);
    }

    public void recvCharacterCreateResult(byte[] bytes, int bytesLength)
    {
        m_requestTime = -1;
        if (bytesLength < 1)
        {
            setNetError();
            return;
        }
        var body = new BinaryAdapter(bytes, 0, bytesLength);
        int code = body.readInt32();
        string message = body.readStringS();
        int id = body.readInt32();
        if (code >= 0 || code == NoSlot)
        {
            CharacterListManager.deleteStorageCharaSelData();
            resultReloadCharaList = true;
        }
        if (code >= 0)
        {
            resultCharaId = id;
            setMode(Mode.GameStartAnim);
        }
        else
        {
            Say(message.Replace("[", "[ ").Replace("]", " ]"), () => setMode(Mode.Name));
        }
    }

    private static AutoConnect Auto => Services.Get<AutoConnect>(INSTANCEID.AUTO_CONNECT);

    private static CharacterListManager List => Services.Get<CharacterListManager>(INSTANCEID.CHARACTER_LIST_MANAGER);

    private void ProceedRegistration()
    {
        if (m_requestTime != -1 && (JavaSystem.currentTimeMillisStatic() - m_requestTime >= CREATE_REQUEST_TIMEOUT || Auto.isError()))
        {
            setNetError();
        }
        else if (mode == Mode.Regist && List.isAutoConnectError())
        {
            setNetError();
        }
        else if (mode == Mode.Regist && Auto.isConnected())
        {
            Services.Get<SendMessage>(INSTANCEID.SENDMESSAGE).clientCharacterCreateRequest(inputName, ServerValue(MCID_SEX), getClassId(), ServerValue(MCID_FACE),
                ServerValue(MCID_HAIRTYPE), ServerValue(MCID_HAIRCOLOR), ServerValue(MCID_DRESSUP_SET_ID));
            m_requestTime = JavaSystem.currentTimeMillisStatic();
            setMode(Mode.Exit);
        }
        else if (mode == Mode.Regist && Auto.isError() && !List.IsAutoConnecting)
        {
            List.startAutoConnect("CREATE"); // the line broke after the player had pressed the button
        }
    }

    /// <summary>The choices stay.</summary>
    private void setNetError()
    {
        List.detachAutoConnect();
        (m_requestTime, resultCharaId) = (-1, 0);
        setMode(Mode.Exit);
        string message = Services.Find<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2)?.ConnectionErrorText() ?? "";
        Say(message, () => setMode(Mode.Name));
    }
}

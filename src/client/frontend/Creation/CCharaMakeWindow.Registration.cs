namespace yxMobile;

/// <summary>Asks the server for the character.</summary>
public sealed partial class CCharaMakeWindow
{
    /// <summary>Milliseconds from one try to connect to the next while the player chooses. A server that is closed refuses at once.</summary>
    private const int ReconnectPause = 3000;

    /// <summary>For the new character.</summary>
    private readonly AnswerWait _answer = new();

    /// <summary>The line broke while the player was choosing, and is not back yet.</summary>
    private bool _isCutOff;

    /// <summary>In milliseconds of the client's clock.</summary>
    private long _nextReconnect;

    public void OnClickStart()
    {
        if (mode != Mode.Result)
        {
            return;
        }
        CharacterSelect.adjustGsId(ModeCharaSel2.ADJUST_GSID_TYPE.CREATE, characterId: 0);
        if (!AutoSignIn.isConnected())
        {
            OwnCharacters.startAutoConnect("CREATE");
        }
        setMode(Mode.Regist);
    }

    public void recvCharacterCreateResult(byte[]? bytes, int bytesLength)
    {
        _answer.End();
        if (bytes is null || bytesLength < 1)
        {
            setNetError();
            return;
        }
        var body = new BinaryAdapter(bytes, 0, bytesLength);
        int code = body.readInt32();
        string message = body.readStringS();
        int id = body.readInt32();
        if (code is >= 0 or ModeCharaSel2.CharaCreateData.ERROR_NOSLOT)
        {
            CharacterListManager.deleteStorageCharaSelData();
            resultReloadCharaList = true;
        }
        if (code < 0)
        {
            View.setDialog(message.Replace("[", "[ ").Replace("]", " ]"), Texts.MES_INDEX_TRADE_RESULT_BTN_OK);
            return;
        }

        resultCharaId = id;
        GameDataSet.sendCharaMakeAdjustEvent(GameDataSet.ADJUST_EVENT_CHARAMAKE_FINISH);
        GameDataSet.sendCharaMakeAdjustEvent(GameDataSet.ADJUST_EVENT_CHARAMAKE_FINISH2);
        if (CharacterSelect.isCreatStartGame())
        {
            setMode(Mode.StartWait);
        }
        else
        {
            setMode(Mode.Exit);
            resultCharaId = 0;
            closeLayer();
        }
    }

    private void ProceedRegistration()
    {
        if (_answer.IsOn && AutoSignIn.isError())
        {
            setNetError();
        }
        if (mode < Mode.Regist)
        {
            KeepConnected();
        }
        if (mode != Mode.Regist)
        {
            return;
        }
        if (OwnCharacters.isAutoConnectError())
        {
            setMode(Mode.Exit);
            setNetError();
        }
        else if (AutoSignIn.isConnected())
        {
            Requests.clientCharacterCreateRequest(inputName, ServerValue(MCID_SEX), getClassId(),
                ServerValue(MCID_FACE), ServerValue(MCID_HAIRTYPE), ServerValue(MCID_HAIRCOLOR), ServerValue(MCID_DRESSUP_SET_ID));
            _answer.Begin(setNetError);
            setMode(Mode.Exit);
        }
        else if (AutoSignIn.isError() && !OwnCharacters.IsAutoConnecting)
        {
            OwnCharacters.startAutoConnect("CREATE"); // the line broke after the player had pressed the button
        }
    }

    /// <summary>The looks that the player chooses come from the server.</summary>
    private void KeepConnected()
    {
        if (AutoSignIn.isError() && (!OwnCharacters.IsAutoConnecting || OwnCharacters.isAutoConnectError()))
        {
            if (JavaSystem.currentTimeMillisStatic() < _nextReconnect)
            {
                return;
            }
            (_isCutOff, _nextReconnect) = (true, JavaSystem.currentTimeMillisStatic() + ReconnectPause);
            OwnCharacters.startAutoConnect("CREATE");
        }
        else if (_isCutOff && AutoSignIn.isConnected())
        {
            _isCutOff = false;
            renewCharaViewModel(updateModel: false); // parts of it may be missing
        }
    }

    /// <summary>The choices stay.</summary>
    private void setNetError()
    {
        OwnCharacters.detachAutoConnect();
        Game.setContinueGame(false);
        Game.m_autoGreeting.deleteObject();
        Game.m_opening?.cleanup();
        _answer.End();
        (resultCharaId, resultReloadCharaList) = (0, true); // the server may have made the character, and only its answer got lost
        View.setDialog(CharacterSelect.ConnectionErrorText(), Texts.MES_INDEX_TRADE_RESULT_BTN_OK);
        if (Game.isNetConnectionType() != Options.isConnectionType())
        {
            Game.setNetConnectionType(true);
        }
    }
}

/*
 * Takes a draw from request to prizes. StartGacha sends it, ReceiveExecuteGacha starts the scene,
 * TapAnimeEnd leads to the result window, and closing that sends the confirmation. ConfirmedResult
 * then returns to the boxes or opens the storage page. A resumed draw enters at
 * ReceiveExecuteGacha in ReExecute and skips the scene. The steps check m_state, so it has to
 * change in this order.
 */
namespace yxMobile;

/// <summary>A draw: the request, the scene, the chests, and the way to the prizes.</summary>
public sealed partial class Gacha2WindowController
{
    private Gacha2AnimeController? m_animeControl;
    private Gacha2ResultWindow? m_resultWidget;

    /// <summary>After the prizes have been confirmed, the player goes on to where they wait.</summary>
    private bool m_isNextReceive;

    public void StartGacha(Gacha2Info info, int playNum)
    {
        if (m_state == State.Top)
        {
            // Leaving Top before the request goes out keeps a second click from paying for a
            // second draw.
            m_state = State.Execute;
            OpenNetworking();
            Requests.clientBoxGachaPlayRequest(info.gachaId, playNum);
        }
    }

    public void ReceiveExecuteGacha(int code)
    {
        if (m_state is not (State.Execute or State.ReExecute))
        {
            return;
        }

        CloseNetworking();
        if (code != BOXGACHA_RESULT_OK || m_itemList.Count == 0)
        {
            ShowError(code != BOXGACHA_RESULT_OK ? code : BOXGACHA_RESULT_ERR_NODATA);
        }
        else if (m_state == State.Execute)
        {
            StartGacha();
        }
        else
        {
            // An unfinished draw is resumed for its prizes, so they are shown at once without a
            // scene.
            m_topMenuWidget.Hide();
            OpenResultWindow();
        }
    }

    public void DamageAnim() => m_animeControl?.DamageMonster();

    public void FinishAnim()
    {
        // The Continue button appears now; its click runs TapAnimeEnd.
        m_objTouchScreen.SetShown(true);
        m_animeControl?.IsAnimEnd = true;
    }

    public void FinalCut() => m_skipCorner.SetShown(false);

    /// <summary>The server knows that the player has seen the prizes.</summary>
    public void ConfirmedResult()
    {
        CloseNetworking();
        m_objTouchScreen.SetShown(false);
        m_skipCorner.SetShown(false);
        if (m_isNextReceive)
        {
            OpenStorageWindow();
            return;
        }

        OpenWidget(m_topMenuWidget);
        // Must come before SelectGacha, which ignores calls while the state is Result.
        m_state = State.Top;
        if (m_selectedGachaInfo is { } info)
        {
            SelectGacha(info);
        }
    }

    public void OpenStorageWindow()
    {
        // After a confirmation the state is still Result, so m_isNextReceive is what lets the call
        // through. It is cleared here, not by the caller, for that reason.
        if (m_state == State.Top || m_isNextReceive)
        {
            m_isNextReceive = false;
            m_state = State.TempStorage;
            OpenWidget(m_storageWindow.Page);
            m_storageWindow.Open();
        }
    }

    public void CloseStorageWindow()
    {
        if (m_state != State.TempStorage)
        {
            return;
        }

        m_storageWindow.Close();
        OpenWidget(m_topMenuWidget);
        m_state = State.Top;
        m_detailInfo.FocusOperationButton();
        if (m_selectedGachaInfo is { } info)
        {
            SelectGacha(info);
        }
    }

    private void StartGacha()
    {
        m_animeControl = Gacha2AnimeController.Create();
        // No scene gives null and an incomplete one gives false; comparing with true catches both.
        if (m_animeControl?.SetParam(new(m_selectedGachaInfo!, Game.m_gacha2Result!.m_itemList)) != true)
        {
            Log.Error("The scene of a draw is incomplete.");
            CloseAnimeEffect();
            OpenResultWindow(); // it is paid for: the prizes must be seen
            return;
        }

        m_currentOpenWidget?.Hide();
        // OpenWidget skips a widget that it holds as current, so without this the menu would stay
        // hidden after the draw.
        m_currentOpenWidget = null;
        _overScene.Get<Panel>()!.Depth = Node.Get<Panel>()!.Depth;
        _overScene.Active = true;
        m_skipCorner.SetShown(true);
        m_state = State.Play;
    }

    private void TapSkip()
    {
        m_skipCorner.SetShown(false);
        m_animeControl?.SkipAnim();
    }

    private void TapAnimeEnd()
    {
        // The Continue button and the menu key both come here. The state becomes Result below, so
        // a second press does nothing.
        if (m_state == State.Play)
        {
            CloseAnimeEffect();
            OpenResultWindow();
        }
    }

    private void OpenResultWindow()
    {
        m_objTouchScreen.SetShown(false);
        m_skipCorner.SetShown(false);
        _overScene.Active = false;
        m_currentOpenWidget?.Hide();
        m_currentOpenWidget = null;
        m_resultWidget = Popups.Open<Gacha2ResultWindow>(m_popupRoot, Gacha2ResultWindow.Path, depth: 1);
        m_resultWidget.SetResultEndCallback(() => CloseResultWindow(nextReceive: false));
        m_resultWidget.SetResultReceiveCallback(() => CloseResultWindow(nextReceive: true));
        m_state = State.Result;
    }

    private void CloseResultWindow(bool nextReceive)
    {
        // Kept until the server has answered, when ConfirmedResult reads it to choose between the
        // boxes and the storage page.
        m_isNextReceive = nextReceive;
        GameDataSet.Gacha2ResultDataSet result = Game.m_gacha2Result!;
        Requests.clientBoxGachaResultConfirmed(result.m_gachaId, result.m_transactionId);
        UpdateMyFundLabel();
        ZQUITools.DestroyGameObject(m_resultWidget);
        m_resultWidget = null;
        // The state stays Result during this wait; ConfirmedResult ends it, or ReceiveError if no
        // answer comes.
        OpenNetworking();
    }

    private void CallbackUnfinishedDialog()
    {
        // Runs while the state is still Message. CallbackMessageWindow sets ReExecute right
        // afterwards, and ReceiveExecuteGacha accepts the answer from then on.
        OpenNetworking();
        Requests.clientBoxGachaPlayRequest(m_unfinishedGachaInfo!.gachaId, m_unfinishedGachaInfo.transactionId);
    }

    /// <summary>
    /// Close and Destroyed call this too, when there may be no scene.
    /// </summary>
    private void CloseAnimeEffect()
    {
        ZQUITools.DestroyGameObject(m_animeControl); // it gives the field its light back
        m_animeControl = null;
    }
}

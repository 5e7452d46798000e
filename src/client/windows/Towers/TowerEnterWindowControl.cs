/*
 * Steers the dialogs on the way into a tower as a state machine. Init starts in LoadInfo, and the
 * owner calls StartTopDialog once the information is there. From then on the dialogs report to
 * ConfirmResult after they have faded out, and m_state tells which step an answer belongs to.
 * Requests end in NetworkResult, where a failure opens a message, and CallbackResult then chooses
 * between the first dialog and closing the window. ChangeState does the work of entering a step,
 * so steps are changed through it, except for Result, which Tell sets itself.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CCMTowerEnterWindow;

namespace yxMobile;

/// <summary>Leads into a tower: how many challenges are left, what the next one costs, and then the way in.</summary>
public sealed class TowerEnterWindowControl : BaseFrameBehaviour
{
    public const string Path = "Tower/TowerEnterWindow";

    private readonly Node m_communicateDialog;
    private readonly MessageDialogController m_messageDialog;
    private readonly TowerEnterTopDialog m_enterTop;
    private readonly TowerEnterConfirmDialog m_enterConfirm;
    private readonly TowerEnterChallengeList m_costList;
    /// <summary>
    /// Set by Init, which must run before anything else here is called.
    /// </summary>
    private CCMTowerEnterWindow m_owner = null!;
    private State m_state;
    /// <summary>
    /// Tells NetworkResult and CallbackResult which step a result or message belongs to. It stays
    /// as it is while a message is shown.
    /// </summary>
    private NetworkMethod m_networkMethod;
    private int m_netResult;

    private TowerEnterWindowControl(Node root)
    {
        root.Panel();
        m_communicateDialog = root.Add("Communicating");
        m_communicateDialog.Waiting(dims: true).Say(Texts.MES_INDEX_SP_03114);
        m_enterTop = new(root, ConfirmResult);
        m_enterConfirm = new(root, ConfirmResult, TapListButton);
        m_costList = new(root, ConfirmResult);
        m_messageDialog = new(root);
    }

    public enum State
    {
        Start, Init, LoadInfo, EnterTop, DisplayCost, EnterConfirm, Enter, Result
    }

    /// <summary>What was asked for last.</summary>
    public enum NetworkMethod
    {
        None, LoadInfo, Top, Enter
    }

    /// <summary>
    /// Only to be used once the information has come. A failed load leads to release and not to a
    /// dialog, so that path never reads it.
    /// </summary>
    private TowerEnterInfoData Tower => m_owner.CurrentTowerEnterInfoData!;

    public override bool CheckFocus() => !m_enterTop.IsOn && !m_enterConfirm.IsOn && !m_messageDialog.IsOn;

    public void Init(CCMTowerEnterWindow owner)
    {
        m_owner = owner;
        ChangeState(State.LoadInfo);
    }

    /// <summary>The information has come, or the player goes back to it.</summary>
    public void StartTopDialog()
    {
        m_communicateDialog.Active = false;
        m_enterTop.SetParam(Tower);
        m_enterTop.Show();
        // This also sets the method back to Top, so a message told from the first dialog leads
        // back to it.
        ChangeState(State.EnterTop);
    }

    /// <summary>How a request has ended.</summary>
    public void NetworkResult(int result)
    {
        m_communicateDialog.Active = false;
        m_netResult = result;
        // Success closes the window only after the request to enter. After loading there is
        // nothing to do, as the owner calls StartTopDialog next.
        if (result == NET_RESULT_OK)
        {
            if (m_networkMethod == NetworkMethod.Enter)
            {
                release();
            }

            return;
        }

        // The challenge and recruit limits need the tower's reset time for their text. Without a
        // tower the guard fails, and they get the general error like any code not listed.
        Tell(result switch
        {
            NET_RESULT_TIMEOUT => Texts.MES_INDEX_STORAGE_ERR_TIMEOUT,
            NET_RESULT_NOT_ENOUGH_MONEY => Texts.MES_INDEX_SP_02727,
            NET_RESULT_NOT_LEADER => Texts.MES_INDEX_TOWERENTER_ERROR_NOT_LEADER,
            NET_RESULT_DIFFERENT_MEMBER_NUM => Texts.MES_INDEX_TOWERENTER_ERROR_DIFFERENT_MEMBER_NUM,
            NET_RESULT_CHALLENGE_OVER or NET_RESULT_RECRUIT_OVER when m_owner.CurrentTowerEnterInfoData is { } tower =>
                Texts.MES_INDEX_TOWERENTER_ERROR_CHALLENGE_OVER.Replace("<HH:MM>", tower.m_resetUtcHour),
            NET_RESULT_CROWDED => Texts.MES_INDEX_TOWERENTER_ERROR_CROWDED,
            NET_RESULT_BUSY => Texts.MES_INDEX_TOWERENTER_ERROR_API_DELAY,
            _ => Texts.MES_INDEX_STORAGE_ERR_ERROR,
        });
    }

    /// <summary>A dialog has closed.</summary>
    public void ConfirmResult(TowerEnterConfirmDialogBase.ConfirmResultId result)
    {
        bool isOk = result == TowerEnterConfirmDialogBase.ConfirmResultId.OK;
        // The order of the cases matters: for EnterTop, backing out is tested first, then a party
        // led by someone else, and only what is left goes on to the price. The cost list leads
        // back to the price whatever its answer. In other states an answer changes nothing.
        switch (m_state)
        {
            case State.EnterTop when !isOk:
                release();
                break;
            case State.EnterTop when Game.getPartyAllMemberNum() >= 1 && Game.m_partyLeaderId != Game.m_myCharacterId:
                Tell(Texts.MES_INDEX_TOWERENTER_ERROR_NOT_LEADER);
                break;
            case State.EnterConfirm when isOk:
                ChangeState(State.Enter);
                break;
            case State.EnterConfirm:
                StartTopDialog();
                break;
            case State.EnterTop or State.DisplayCost:
                ChangeState(State.EnterConfirm);
                break;
        }
    }

    public void TapListButton() => ChangeState(State.DisplayCost);

    public void release() => m_owner.closeLayer();

    /// <summary>
    /// Runs when the module is loaded, so the template is known under Path before a window is
    /// opened.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new TowerEnterWindowControl(root)));

    private void Tell(string message)
    {
        // Set directly, as ChangeState has no work for Result. Leaving the old state also lets
        // StartTopDialog enter EnterTop again when the message came from that very step.
        m_state = State.Result;
        m_messageDialog.OpenDialog(message, Texts.MES_INDEX_COMMON_CLOSE_STR, isCommunicate: false, CallbackResult);
    }

    /// <summary>The player has read why it did not go on. Some of it can change: then the first dialog comes back.</summary>
    private void CallbackResult()
    {
        // The three results count only together with Enter. After a request to enter, a timeout
        // leads back to the first dialog, while a crowded server closes the window. A failed load
        // always closes it, having no tower to show.
        bool canTryAgain = m_networkMethod == NetworkMethod.Top
            || m_networkMethod == NetworkMethod.Enter && m_netResult is NET_RESULT_CHALLENGE_OVER or NET_RESULT_NOT_ENOUGH_MONEY or NET_RESULT_TIMEOUT;
        if (canTryAgain)
        {
            StartTopDialog();
        }
        else
        {
            release();
        }
    }

    private void ChangeState(State newState)
    {
        // Entering the same step twice does nothing, so a second press on the list button does not
        // open the list again.
        if (newState == m_state)
        {
            return;
        }

        // Set before the work below, because a request that cannot be sent reaches Tell from
        // within this call. Set afterwards, it would overwrite Result.
        m_state = newState;
        switch (newState)
        {
            case State.LoadInfo:
                m_communicateDialog.Active = true;
                m_networkMethod = NetworkMethod.LoadInfo;
                break;
            case State.EnterTop:
                m_networkMethod = NetworkMethod.Top;
                break;
            case State.DisplayCost:
                // The price dialog is put out of sight without an answer. It is filled and shown
                // again when the list closes.
                m_enterConfirm.Node.Active = false;
                m_costList.SetParam(Tower);
                m_costList.Show();
                break;
            case State.EnterConfirm:
                m_enterConfirm.SetParam(Tower);
                m_enterConfirm.Show();
                break;
            case State.Enter:
                m_communicateDialog.Active = true;
                m_networkMethod = NetworkMethod.Enter;
                // False means that nothing was sent and no answer will come, so the failure is
                // reported here. The method is already Enter by then, and for this result
                // CallbackResult closes the window.
                if (!m_owner.startTowerEnterRequest())
                {
                    NetworkResult(NET_RESULT_NG);
                }

                break;
        }
    }
}

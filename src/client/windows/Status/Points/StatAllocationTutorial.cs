using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>
/// Leads through the first points: a shade covers the screen, the controls of the step lie above it, and a dialog says what to do. The control
/// tells what the player has done.
/// </summary>
public sealed class StatAllocationTutorial : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/StatAllocation/StatAllocationTutorial";

    public const int STEP_00 = 0, STEP_10 = 10, STEP_20 = 20, STEP_30 = 30, STEP_60 = 60, STEP_70 = 70, STEP_71 = 71, STEP_80 = 80, STEP_90 = 90;

    private const int Next = 3135, PopupDepth = 8, FingerSize = 56, FingerDepth = 2, UsualHeight = 240;
    private const float FirstDelay = 0.3f, FadeTime = 0.2f;

    private readonly StepActionData[] m_stepDataList;

    /// <summary>By step: where the dialog stands and how high it is; 0 for the usual height.</summary>
    private readonly Dictionary<int, (Vector2 Place, int Height)> m_dlgPosDataList = new()
    {
        [STEP_00] = (default, 0),
        [STEP_10] = (new(-97, -30), 0),
        [STEP_20] = (new(145, -130), 170),
        [STEP_30] = (new(145, -94), 170),
        [STEP_60] = (new(-100, -60), 0),
        [STEP_70] = (new(-66, 60), 170),
        [STEP_80] = (new(-100, -50), 0),
        [STEP_90] = (new(184, -11), 170),
    };

    private readonly Dictionary<int, Node> _guides = [];
    private readonly List<StatAllocationDepth> m_tutorialButtonList = [];
    private readonly Box m_spriteMask;
    private readonly Node m_popupRoot;

    private StatAllocationControl? m_statAllocationControl;
    private DialogWindow? m_dialogWindow;
    private int m_stepId, m_stepIndex;
    private bool m_stepDone = true, m_start, m_active;

    private StatAllocationTutorial(Node root)
    {
        root.Panel();
        m_spriteMask = root.Add("Mask").Add(new Box { Colour = Tones.Dimmer }).Fill().Touch();
        m_popupRoot = root.Add("Popups");
        AddGuide(root, STEP_10, 520, -180);
        AddGuide(root, STEP_20, -212, 72);
        AddGuide(root, STEP_30, -178, 18);
        AddGuide(root, STEP_60, 286, 100, turn: -90);
        AddGuide(root, STEP_70, 545, -254, turn: 180);
        AddGuide(root, STEP_80, 286, 100, turn: -90);
        AddGuide(root, STEP_90, 596, 262);
        m_stepDataList =
        [
            new(STEP_00, () => ShowMessageDialog(STEP_00, 3122, Next)),
            new(STEP_10, () => ShowMessageDialog(STEP_10, 3123, Next)),
            new(STEP_20, () =>
            {
                ShowMessageDialog(STEP_20, 3124);
                m_statAllocationControl!.SetFocusVIT();
            }),
            new(STEP_30, () =>
            {
                ShowMessageDialog(STEP_30, 3125);
                m_statAllocationControl!.SetFocusVIT();
                m_statAllocationControl.SetFocusPlus();
            }),
            new(STEP_60, () => ShowMessageDialog(STEP_60, 3128, Next)),
            new(STEP_70, () => ShowMessageDialog(STEP_70, 3129)),
            new(STEP_71, HideForPowerUp),
            new(STEP_80, () =>
            {
                m_spriteMask.Alpha = Tones.Dimmer.A;
                ShowMessageDialog(STEP_80, 3130, Next);
            }),
            new(STEP_90, () => ShowMessageDialog(STEP_90, InputPoller.IsPadMode ? 3132 : 3131)),
        ];
    }

    /// <summary>The control asks which action counts now.</summary>
    public int Step => m_stepId;

    public override bool CheckFocus() => true;

    public void StartTutorial(StatAllocationControl ctrl)
    {
        if (m_active)
        {
            return;
        }
        Node.Active = m_start = true;
        m_statAllocationControl = ctrl;
        ctrl.Node.CollectBelow(m_tutorialButtonList, inactiveToo: true);
    }

    /// <summary>Ends it at any step. The screen is as without it then.</summary>
    public void Stop()
    {
        m_start = m_active = false;
        m_tutorialButtonList.ForEach(static control => control.ChangeDepthNormal());
        Dialog.close();
        Node.Active = false;
    }

    /// <param name="step">The caller has seen that it is the present one.</param>
    public void Done(int step) => m_stepDone |= step == m_stepId;

    public void EmphasizeUIObject(int id)
    {
        m_tutorialButtonList.ForEach(static control => control.ChangeDepthNormal()); // first: a control may belong to several steps
        foreach (StatAllocationDepth control in m_tutorialButtonList)
        {
            if (control.depthId == id)
            {
                control.ChangeDepthEmphasis();
            }
        }
    }

    public void ShowStep(int stepId, bool flag) => _guides.GetValueOrDefault(stepId)?.Active = flag;

    /// <summary>The dialog's button ends the step.</summary>
    public void ShowMessageDialog(int step, int mesIndex0, int mesIndex1)
    {
        Dialog.open(_ => Done(step), Util.getGameMessage(mesIndex0), Util.getGameMessage(mesIndex1), isLoading: false);
        Place(step, hasButton: true);
    }

    /// <summary>What the player does on the screen ends the step.</summary>
    public void ShowMessageDialog(int step, int mesIndex0)
    {
        Dialog.open(null, GPadBtnBadge.ReplaceString(Util.getGameMessage(mesIndex0)), isLoading: false);
        Place(step, hasButton: false);
    }

    public void UpdateDialogPosition(int stepId)
    {
        if (m_active && m_dlgPosDataList.TryGetValue(stepId, out (Vector2 Place, int Height) wanted))
        {
            Dialog.Node.LocalPosition = new(wanted.Place, 0);
            Dialog.windowSize(0, wanted.Height > 0 ? wanted.Height : UsualHeight);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new StatAllocationTutorial(root)));

    protected override void Frame()
    {
        if (m_active)
        {
            if (!m_stepDone)
            {
                return;
            }
            ShowStep(m_stepId, false);
            if (++m_stepIndex >= m_stepDataList.Length)
            {
                m_active = false;
                Dialog.close();
                return;
            }
        }
        else if (m_start)
        {
            (m_start, m_active, m_stepIndex) = (false, true, 0);
        }
        else
        {
            return;
        }
        StepActionData step = m_stepDataList[m_stepIndex];
        (m_stepId, m_stepDone) = (step.m_stepId, false);
        if (m_stepId != STEP_71)
        {
            EmphasizeUIObject(m_stepId == STEP_80 ? STEP_60 : m_stepId);
            ShowStep(m_stepId, true);
        }
        step.m_stepAction();
    }

    private DialogWindow Dialog => m_dialogWindow ??= Popups.Open<DialogWindow>(m_popupRoot, DialogWindow.Path, ZQUITools.GetDepth(Node) + PopupDepth);

    private void HideForPowerUp()
    {
        Dialog.close();
        m_spriteMask.Alpha = 0; // it goes on taking the touches
    }

    private void Place(int step, bool hasButton)
    {
        Node dialog = Dialog.Node;
        dialog.Child("ScreenMask")!.Active = false;
        dialog.Get<FocusScope>()!.Enabled = hasButton; // else the keys belong to the screen
        ZQUIKeyNavigation.SetFocusFindChild(hasButton ? dialog : m_tutorialButtonList.Find(control => control.depthId == step)?.Node);
        UpdateDialogPosition(step);
        FadeTween fade = FadeTween.Begin(dialog, FadeTime, 1);
        (fade.From, fade.Delay) = (0, step == STEP_00 ? FirstDelay : 0);
        fade.Restart();
    }

    private void AddGuide(Node root, int step, int x, int y, int turn = 0)
    {
        Node finger = root.Add($"Guide{step}", x, y);
        finger.Sprite("glyph_hand-pointing-up", FingerDepth).At(x, y, FingerSize, FingerSize).Colour = Tones.Reward;
        finger.LocalEuler = new(0, 0, turn);
        finger.Active = false;
        _guides[step] = finger;
    }

    private sealed record StepActionData(int m_stepId, Action m_stepAction);
}

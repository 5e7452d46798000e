using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>
/// Leads through the first points: a shade covers the screen, the controls of the step lie above it, a hand points at them, and a card in the free
/// corner says what to do. The control tells what the player has done.
/// </summary>
public sealed class StatAllocationTutorial : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/StatAllocation/StatAllocationTutorial";

    public const int STEP_00 = 0, STEP_10 = 10, STEP_20 = 20, STEP_30 = 30, STEP_60 = 60, STEP_70 = 70, STEP_71 = 71, STEP_80 = 80, STEP_90 = 90;

    private const int CardWidth = 380, CardDepth = 8, FingerSize = 56, FingerDepth = 20;
    private const float FirstDelay = 0.3f, FadeTime = 0.2f;

    private readonly StepActionData[] m_stepDataList;
    private readonly Dictionary<int, Node> _guides = [];
    private readonly List<StatAllocationDepth> m_tutorialButtonList = [];
    private readonly Box m_spriteMask;

    /// <summary>Holds the card.</summary>
    private readonly Node _place;
    private readonly GuideCard _card;
    private readonly Button _next;
    private readonly FocusScope _keys;

    private StatAllocationControl? m_statAllocationControl;

    /// <summary>-1 before the first step.</summary>
    private int m_stepIndex = -1;

    /// <summary>The next frame goes on.</summary>
    private bool m_stepDone;

    private StatAllocationTutorial(Node root)
    {
        root.Panel();
        m_spriteMask = root.Add("Mask").Add(new Box { Colour = Tones.Dimmer }).Fill().Touch();
        _place = root.Add("Place");
        _card = new(_place.Corner(Pivot.BottomLeft), CardWidth);
        _next = _card.AddButton(Texts.SKILLTREE_LESSON_NEXT);
        _next.OnClick.Add(() => m_stepDone = true);
        _keys = _place.Add(new FocusScope { First = _next.Node, Enabled = false });
        _place.Active = false;
        m_stepDataList =
        [
            new(STEP_00, () => ShowMessageDialog(STEP_00, Texts.STATPOINTS_LESSON_START, hasButton: true)),
            new(STEP_10, () => ShowMessageDialog(STEP_10, Texts.STATPOINTS_LESSON_POINTS, hasButton: true)),
            new(STEP_20, () =>
            {
                ShowMessageDialog(STEP_20, Texts.STATPOINTS_LESSON_CHOOSE, hasButton: false);
                m_statAllocationControl!.SetFocusVIT();
            }),
            new(STEP_30, () =>
            {
                ShowMessageDialog(STEP_30, Texts.STATPOINTS_LESSON_ADD, hasButton: false);
                m_statAllocationControl!.SetFocusVIT();
                m_statAllocationControl.SetFocusPlus();
            }),
            new(STEP_60, () => ShowMessageDialog(STEP_60, Texts.STATPOINTS_LESSON_COMPARE, hasButton: true)),
            new(STEP_70, () => ShowMessageDialog(STEP_70, Texts.STATPOINTS_LESSON_CONFIRM, hasButton: false)),
            new(STEP_71, () =>
            {
                _place.Active = false;
                m_spriteMask.Alpha = 0; // it goes on taking the touches
            }),
            new(STEP_80, () =>
            {
                m_spriteMask.Alpha = Tones.Dimmer.A;
                ShowMessageDialog(STEP_80, Texts.STATPOINTS_LESSON_DONE, hasButton: true);
            }),
            new(STEP_90, () => ShowMessageDialog(
                STEP_90, InputPoller.ShowsPad ? Texts.STATPOINTS_LESSON_CLOSE_PAD : Texts.STATPOINTS_LESSON_CLOSE, hasButton: false)),
        ];
    }

    /// <summary>The control asks which action counts now.</summary>
    public int Step => m_stepIndex < 0 ? STEP_00 : m_stepDataList[m_stepIndex].m_stepId;

    public override bool CheckFocus() => true;

    public void StartTutorial(StatAllocationControl ctrl)
    {
        if (m_statAllocationControl is not null)
        {
            return;
        }
        m_statAllocationControl = ctrl;
        ctrl.Node.CollectBelow(m_tutorialButtonList, inactiveToo: true);
        AddGuide(STEP_10, -18, -46);
        AddGuide(STEP_20, 0, -70);
        AddGuide(STEP_30, 34, -124); // at the plus
        AddGuide(STEP_60, -184, 18, turn: -90);
        AddGuide(STEP_70, 0, 66, turn: 180);
        AddGuide(STEP_90, 0, -62);
        _guides[STEP_80] = _guides[STEP_60];
        _place.Get<Panel>()!.Depth = ZQUITools.GetDepth(Node) + CardDepth;
        Node.Active = m_stepDone = true;
    }

    /// <summary>Ends it at any step. The screen is as without it then.</summary>
    public void Stop()
    {
        m_tutorialButtonList.ForEach(static control => control.ChangeDepthNormal());
        ShowStep(Step, false);
        Node.Active = false;
    }

    /// <param name="step">The caller has seen that it is the present one.</param>
    public void Done(int step) => m_stepDone |= step == Step;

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

    /// <param name="hasButton">It ends the step. Otherwise what the player does on the screen ends it, and the keys belong to that.</param>
    public void ShowMessageDialog(int step, string text, bool hasButton)
    {
        _card.Show(Texts.STATPOINTS_HELP_TITLE, text, "sign_help");
        _next.SetShown(hasButton);
        _place.Active = true;
        _keys.Enabled = hasButton;
        ZQUIKeyNavigation.SetFocusFindChild(hasButton ? _next.Node : m_tutorialButtonList.Find(control => control.depthId == step)?.Node);
        FadeTween fade = FadeTween.Begin(_place, FadeTime, 1);
        (fade.From, fade.Delay) = (0, step == STEP_00 ? FirstDelay : 0);
        fade.Restart();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new StatAllocationTutorial(root)));

    protected override void Frame()
    {
        if (!m_stepDone)
        {
            return;
        }
        m_stepDone = false;
        ShowStep(Step, false);
        if (m_stepIndex + 1 == m_stepDataList.Length)
        {
            return; // the screen closes
        }
        StepActionData step = m_stepDataList[++m_stepIndex];
        if (step.m_stepId != STEP_71)
        {
            EmphasizeUIObject(step.m_stepId == STEP_80 ? STEP_60 : step.m_stepId);
            ShowStep(step.m_stepId, true);
        }
        step.m_stepAction();
    }

    /// <summary>A finger belongs to the control that it points at, as that has another place on another screen. The focus draws a ring between the two.</summary>
    private void AddGuide(int step, int x, int y, int turn = 0)
    {
        Node finger = m_tutorialButtonList.Find(control => control.depthId == step)!.Node.Add($"Guide{step}");
        finger.Sprite("glyph_hand-pointing-up", FingerDepth).At(x, y, FingerSize, FingerSize).Colour = Tones.Reward;
        finger.LocalEuler = new(0, 0, turn);
        finger.Active = false;
        _guides[step] = finger;
    }

    private sealed record StepActionData(int m_stepId, Action m_stepAction);
}

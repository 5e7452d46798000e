using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>
/// The screen of the skill tree: it waits for the character's progress, shows the tree, and lets the player learn single skills or a whole plan.
/// Its layer closes it when it says so.
/// </summary>
public sealed partial class SkillSphereController : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/SkillSphere/SkillSphereWindow";

    /// <summary>Seconds.</summary>
    public const float TWEEN_OPEN_TIME = 0.2f, TWEEN_CLOSE_TIME = 0.1f;

    public const int SOUND_GRADE_UP = 0, SOUND_GRADE_DOWN = 1;

    /// <summary>By class id.</summary>
    public static readonly string[] ClassIconSpriteName =
    [
        "JOB_ICON_FIGHTER", "JOB_ICON_WIZARD", "JOB_ICON_CLERIC", "JOB_ICON_ENCHANTER", "JOB_ICON_SHEAF", "JOB_ICON_GUARDIAN", "JOB_ICON_ASSASIN",
        "JOB_ICON_BISHOP", "JOB_ICON_WARLOCK", "JOB_ICON_MAGICNIGHT", "JOB_ICON_MONK", "JOB_ICON_DRAGBUSTER", "JOB_ICON_DRAGLANCER",
        "JOB_ICON_DRAGSAVER", "JOB_ICON_SAMURAI", "JOB_ICON_NINJA", "JOB_ICON_MAX",
    ];

    /// <summary>For the character's progress, or for what it learns.</summary>
    private readonly AnswerWait _answer = new();

    /// <summary>Where a question leads back to; it also tells what the answer of the server is about.</summary>
    private Task m_taskOld;

    /// <summary>Where the help leads back to.</summary>
    private Task _beforeHelp;

    /// <summary>The world's camera draws nothing while the tree covers it.</summary>
    private uint m_saveCameraMask;
    private Camera? _worldCamera;

    /// <summary>The skill that keys came to last.</summary>
    private Node? m_lastSelectObj;

    private float m_tweenCloseTime = TWEEN_CLOSE_TIME;

    /// <summary>
    /// Init -> WaitReceiveInfo: the progress is asked for -> Introduction: lines grow to what is learned -> Main: the player chooses.
    /// Main -> LearningDialog or LevelupDialog for one skill -> LearnYesNoDialog; Main -> LearnYesNoDialog for a whole plan
    /// -> LearningWait: the server is asked, and the screen cannot be closed -> Introduction again.
    /// HelpDialog and ModalMessage lead back to where they were opened. A missing answer leads to Error, and that to Closing.
    /// </summary>
    public enum Task
    {
        Init, WaitReceiveInfo, Introduction, Main, LearningDialog, LearningWait, LevelupDialog, HelpDialog, LearnYesNoDialog, Error, ModalMessage, Closing
    }

    /// <summary>Its keys are those of the frame.</summary>
    public CSkillTreeWindow? m_parentWindow { get; set; }

    public Task m_task { get; private set; }

    /// <summary>The layer should close the screen.</summary>
    public bool IsClose => m_task == Task.Closing;

    public bool IsYesNoDialogOpened => m_yesnoDialog.IsOpen;

    public static void PlaySound(int no)
    {
        if (no is SOUND_GRADE_UP or SOUND_GRADE_DOWN)
        {
            Sounds.PlaySE(no == SOUND_GRADE_UP ? PlaySE_ID.SkillTreeGradeUp : PlaySE_ID.SkillTreeGradeDown);
        }
    }

    public override bool CheckFocus() => !IsTutorial && !IsYesNoDialogOpened && m_helpButton.Node.Active && m_task == Task.Main;

    public void SetRootSafeArea(Node root) => m_rootSafeArea.AnchorTo(root);

    public void RestoreCameraMask()
    {
        if (_worldCamera.Live())
        {
            _worldCamera.Mask = m_saveCameraMask;
        }
        _worldCamera = null;
        ChangeTask(Task.Closing);
    }

    public void Close() => CloseTutorial();

    /// <summary>The question has closed: the dialog below it has the keys again.</summary>
    public void ResetButtonFocus()
    {
        if (m_task == Task.LearningDialog)
        {
            m_learnDialog.ResetButtonFocus();
        }
        else if (m_task == Task.LevelupDialog)
        {
            m_levelupDialog.ResetButtonFocus();
        }
    }

    internal static void Shrink(Node dialog, float seconds, Action? then = null)
    {
        if (!dialog.Active)
        {
            return;
        }
        ScaleTween tween = ScaleTween.Begin(dialog.Child("Window")!, seconds, Vector3.UnitZ);
        tween.OnFinished.Set(() =>
        {
            dialog.Active = false;
            then?.Invoke();
        });
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new SkillSphereController(root)));

    protected override void Started()
    {
        RaiseLayers();
        m_tweenCloseTime = Times.Moves ? TWEEN_CLOSE_TIME : 0;
        ShowButtons(false);
        m_touchMask.Node.Active = true;
        ShowHeader();
    }

    protected override void Frame()
    {
        MoveMap();
        TutorialProcess();
        switch (m_task)
        {
            case Task.Init:
                m_communication.Node.Active = true;
                _answer.Begin(() => ShowError(Texts.SKILLTREE_NOT_LOADED));
                ChangeTask(Task.WaitReceiveInfo);
                break;
            case Task.WaitReceiveInfo:
                WaitForStatus();
                break;
            case Task.Introduction:
                GrowLines();
                break;
            case Task.Main when !IsTutorial:
                FollowStatus();
                MoveByPad();
                break;
            case Task.LearnYesNoDialog:
                ReadAnswer();
                break;
            case Task.LearningWait:
                WaitForResult();
                break;
            case Task.HelpDialog when m_commonHelpWindow is { IsClose: true }:
                TapHelpBackButton();
                break;
        }
        GlowConnectLine();
        ProcPinch();
    }

    /// <summary>However the screen goes, the world shows again.</summary>
    protected override void Destroyed()
    {
        _answer.End();
        RestoreCameraMask();
    }

    private void ChangeTask(Task t)
    {
        m_task = t;
        if (IsTutorial)
        {
            return;
        }
        if (t == Task.Main)
        {
            ZQUIKeyNavigation.SetFocus(m_lastSelectObj.Live() ? m_lastSelectObj : m_centerIcon.Node);
        }
        else if (t == Task.Introduction)
        {
            m_lastSelectObj = null;
        }
    }

    /// <summary>The character may rise, or change its class, while the tree is open.</summary>
    private void FollowStatus()
    {
        if (_shownClass != Game.m_myClass)
        {
            TapCloseButton();
        }
        else if (_shownPoints != PointsAndRank)
        {
            ShowHeader();
            SetSphereParam(start: false);
        }
    }

    private void WaitForStatus()
    {
        if (Game.m_skillTreeStatus is null)
        {
            return;
        }
        _answer.End();
        if (!SetSphereParam())
        {
            ShowError(Texts.SKILLTREE_NOT_LOADED);
            return;
        }
        HideWorld();
        EndWaiting();
        if (OwnStatus is not { m_isSkillTreeMode: true })
        {
            ShowError(Texts.SKILLTREE_WRONG_CLASS);
            return;
        }
        if (!Game.getCharacterTutorialStatus().isFinished(TutorialStatusData.Type.SKILL_TREE))
        {
            BeginTutorial();
        }
        Grow(Sparkle.None);
    }

    private void HideWorld()
    {
        _worldCamera = Camera.Main;
        if (_worldCamera is not null)
        {
            m_saveCameraMask = _worldCamera.Mask;
            _worldCamera.Mask = 0;
        }
    }

    private void EndWaiting()
    {
        m_touchMask.Node.Active = false;
        ShowButtons(true);
        m_communication.Node.Active = false;
        m_errorDialog.Node.Parent!.Active = false;
    }

    private void ShowButtons(bool show)
    {
        m_recommendButton.SetShown(show);
        m_helpButton.SetShown(show);
    }
}

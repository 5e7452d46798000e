/*
 * Plays the clips that belong to the game's action numbers. AddAnimation must first register each
 * clip under its number's text; setAction then resolves a number through animationNumberMapper,
 * starts the clip by way of Begin and records the action. The recorded number leads setActionTime,
 * PauseAnimation and the reports of onUpdate to the current clip, to start it again, change its
 * speed or pass its state on. PauseAnimation also reaches the players of parts and effects,
 * through a list it collects anew when m_dirtyAnimations is set.
 */
using System.Globalization;

namespace zq3d;

/// <summary>Playing the clips of actions. The engine keeps their time; the game only says which one and how fast.</summary>
public sealed partial class LinkModel
{
    private const int StandAction = 0, WalkAction = 1, DeadAction = 2, RunAction = 44;

    // Seconds
    private const float Fade = 0.3f, FadeFromRun = 0.15f;

    /// <summary>Endings of the names of clips that hold their last pose, even when they were made to loop.</summary>
    private static readonly string[] s_heldClips = ["skill01_r", "skill03_r", "skillReady1", "byby1"];

    public ClipPlayer? gmObjAnimation;
    public AnimationNumberMapper? animationNumberMapper;

    /// <summary>The action that plays; -1 for none.</summary>
    public int animationNameId = -1;

    public string animationNameStr = "";

    /// <summary>The clip holds its last pose, and is started again by hand.</summary>
    public bool manualAnimLoop;

    /// <summary>The action's time as the game told it last.</summary>
    public int animationTime;

    public Action<LinkModel, AnimationPlayState, ClipState?>? animationEvent;
    public AnimationPlayState animationState;

    /// <summary>Those of parts and effects too.</summary>
    private readonly List<ClipPlayer> m_animations = [];

    // What the last pause was asked with.
    private float m_pauseAnimationSpeed = 1;
    /// <summary>
    /// Compared as well because setAction gives a new clip its motion speed: the changed name makes
    /// the next PauseAnimation stop that clip too.
    /// </summary>
    private string m_pauseClipName = "";
    private bool m_pauseBodyOnly, _paused;

    public enum AnimationPlayState
    {
        None, Start, Playing, End
    }

    /// <summary>
    /// Kept once found; while the node has no player, each call searches again. Null without an
    /// engine object, even if a player was kept.
    /// </summary>
    private ClipPlayer? Player => engineObject is { } node ? gmObjAnimation ??= node.Get<ClipPlayer>() : null;

    private string CurrentClipName => animationNumberMapper?.GetNameFromNumber(animationNameStr) ?? "";

    public void updateAnimations()
    {
        m_animations.Clear();
        engineObject?.CollectBelow(m_animations, inactiveToo: true);
        m_dirtyAnimations = false;
    }

    /// <param name="actTbl">By action number.</param>
    public void AddAnimation(ActionTable?[]? actTbl)
    {
        if (engineObject is not { } node || actTbl is null)
        {
            return;
        }
        Node[] effects = [.. node.Children.Where(IsEffectChild)];
        for (int action = 0; action < actTbl.Length; action++)
        {
            if (actTbl[action]?.anim?.Default is not { } clip)
            {
                continue;
            }
            string number = NumberText(action);
            clip.Wrap = WrapOf(clip);
            if (m_stompSmoke is not null)
            {
                foreach (ClipEvent step in clip.Events)
                {
                    step.Thing = m_stompSmoke;
                }
            }
            (animationNumberMapper ??= node.GetOrAdd<AnimationNumberMapper>()).AddAnimationName(number, clip.Name);
            Player?.Add(clip, clip.Name);
            foreach (Node effect in effects)
            {
                // An effect's clip is named like the body's with an "e" in front: "ewalk" goes
                // with "walk". Both are registered under the same number, so one number starts
                // both.
                if (effect.Get<ClipPlayer>()?["e" + clip.Name] is { } own)
                {
                    effect.GetOrAdd<AnimationNumberMapper>().AddAnimationName(number, own.Name);
                }
            }
        }
    }

    /// <param name="force">Starts it anew when it plays already.</param>
    public void setAction(ActionTable? act_table, float motionSpeed, bool force)
    {
        if (act_table is null || act_table.index == animationNameId && !force || Player is not { } player || animationNumberMapper is null)
        {
            return;
        }
        int action = act_table.index;
        string number = NumberText(action);
        if (player[animationNumberMapper.GetNameFromNumber(number)] is { } state)
        {
            state.Speed = motionSpeed;
            // Begin compares the new action with animationNameId, so that field must still hold
            // the previous action here and is set only afterwards.
            Begin(player, state, action);
            // A setActionTime of 0 that follows now counts as unchanged and does not start the
            // clip a second time.
            animationTime = 0;
            player.Default = state.Clip;
            playEffectAnimation(number);
        }
        // Recorded even when no clip was found: the earlier clip plays on, and asking for the same
        // action again does nothing unless forced.
        animationNameStr = number;
        animationNameId = action;
        manualAnimLoop = action is 11 or 14 or 40 or 41 or 79; // sitting, and the poses of casting
    }

    /// <summary>A time of 0 says that the action has begun another round.</summary>
    public void setActionTime(int t, float motionSpeed)
    {
        if (t == animationTime || Player is not { } player)
        {
            return;
        }
        // Reached only when the time was not 0 before: 350 followed by 0 starts a round, while 0
        // followed by 0 has returned above.
        if (t == 0 && player[CurrentClipName] is { } state)
        {
            player.CrossFade(state.Name);
            state.Speed = motionSpeed;
        }
        animationTime = t;
    }

    /// <summary>Cheap when nothing has changed.</summary>
    /// <param name="isBodyOnly">Parts and effects go on.</param>
    public void PauseAnimation(bool isPause, bool isBodyOnly, bool isMyChara, float motionSpeed)
    {
        string clip = CurrentClipName;
        if (isPause == _paused && motionSpeed == m_pauseAnimationSpeed && clip == m_pauseClipName && isBodyOnly == m_pauseBodyOnly
            && !m_dirtyPauseAnimation)
        {
            return;
        }
        _paused = isPause;
        m_pauseAnimationSpeed = motionSpeed;
        m_pauseClipName = clip;
        m_pauseBodyOnly = isBodyOnly;
        m_dirtyPauseAnimation = false;
        if (m_dirtyAnimations)
        {
            updateAnimations();
        }
        foreach (ClipPlayer other in m_animations)
        {
            // The others are handled through their Default clip and resume at speed 1, not at
            // motionSpeed, which goes to the body's clip only.
            if (!isBodyOnly && other != Player && other.Default is { } playing)
            {
                other[playing.Name]?.Speed = isPause ? 0 : 1;
            }
        }
        if (Player?[clip] is { } state)
        {
            state.Speed = isPause ? 0 : motionSpeed;
            if (isMyChara)
            {
                Game.m_myCharacter?.setMotionSpeed(state.Speed);
            }
        }
    }

    public void endEffect()
    {
        animationNameId = -1;
        animationNameStr = "";
        manualAnimLoop = false;
        animationTime = 0;
        Player?.Stop();
        // A node without a player is hidden, since there is no clip to stop. With a player, Active
        // keeps its value, so a hidden node stays hidden.
        engineObject?.Active &= Player is not null;
    }

    public override void onUpdate()
    {
        if (animationEvent is null && !manualAnimLoop || engineObject is { Active: false })
        {
            return;
        }
        if (animationEvent is not null)
        {
            Report(animationEvent);
        }
        if (!manualAnimLoop || isHumanModel() == ModelBehaviour.ModelScaleType.NORMAL || Player is not { Default: { } clip } player)
        {
            return;
        }
        if (!player.Playing)
        {
            player.Play();
        }
        else if (player[clip.Name] is { Wrap: WrapMode.ClampForever } state && state.Time >= state.Length)
        {
            // A clamped clip holds its last pose, so the next round has to be started here: one of
            // 2 seconds goes back on the first update that finds Time at 2 or more.
            player.Rewind(state.Name);
        }
    }

    private static string NumberText(int action) => action.ToString(CultureInfo.InvariantCulture);

    private static WrapMode WrapOf(Clip clip)
    {
        // Tested first, so a looping clip whose name ends in "skill01_r" is clamped all the same.
        // After that Loop stays Loop, "unadare" is made to loop, and any other mode becomes
        // ClampForever.
        foreach (string ending in s_heldClips)
        {
            if (clip.Name.EndsWith(ending, StringComparison.Ordinal))
            {
                return WrapMode.ClampForever;
            }
        }
        return clip.Wrap == WrapMode.Loop || clip.Name.EndsWith("unadare", StringComparison.Ordinal) ? WrapMode.Loop : WrapMode.ClampForever;
    }

    /// <summary>Steps and death begin at once; everything else is blended in.</summary>
    private void Begin(ClipPlayer player, ClipState state, int action)
    {
        // Death cuts in only from standing; from walking it is blended over 0.3 seconds. Run (44)
        // to a looping stand (0) is no cut either: the clip is not rewound and fades in over 0.15
        // seconds.
        bool isCut = action is WalkAction or RunAction || action == DeadAction && animationNameId == StandAction;

        // A clip that is played once may still be there: fading out, or as the clip of the action before.
        if (action == animationNameId ? !isCut : state.Wrap != WrapMode.Loop)
        {
            player.Rewind(state.Name);
        }
        if (isCut || action == animationNameId || !player.Playing)
        {
            player.Play(state.Name);
        }
        else
        {
            player.CrossFade(state.Name, animationNameId == RunAction ? FadeFromRun : Fade);
        }
    }

    /// <summary>
    /// Goes past setAction: the recorded action, the speed and manualAnimLoop stay as they are. A
    /// number without a clip hides the whole node.
    /// </summary>
    private void ChangeAnimation(string number)
    {
        if (engineObject is not { } node || animationNumberMapper is null)
        {
            return;
        }
        if (Player?[animationNumberMapper.GetNameFromNumber(number)] is { } state)
        {
            Player.Play(state.Name);
            playEffectAnimation(number);
        }
        else
        {
            node.Active = false;
        }
    }

    private void Report(Action<LinkModel, AnimationPlayState, ClipState?> observer)
    {
        if (Player is not { } player)
        {
            animationState = AnimationPlayState.None;
        }
        else if (animationState == AnimationPlayState.Playing)
        {
            // Only None and Playing are stored here; Start and End are just told to the observer.
            // When playing stops, End is told once, because the stored None allows no further call
            // until something plays again, which is then a Start.
            animationState = player.Playing ? AnimationPlayState.Playing : AnimationPlayState.None;
            observer(this, player.Playing ? AnimationPlayState.Playing : AnimationPlayState.End, player[CurrentClipName]);
        }
        else if (player.Playing)
        {
            animationState = AnimationPlayState.Playing;
            observer(this, AnimationPlayState.Start, player[CurrentClipName]);
        }
    }
}

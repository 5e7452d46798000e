/*
 * Runs the cover of a zone change as a small state machine over m_task. initTask clears what was
 * left, sets TASK_INIT and opens the view; proceed then advances the state each frame, and draw
 * shows or hides the view. Task changes go through changeTask, which starts the walk clip where
 * needed and updates the place name. The avatar and the loaded flag arrive from outside during the
 * wait and end it. deleteObject releases everything and leaves TASK_END, where proceed just
 * returns true until the next initTask.
 */
namespace yxMobile;

/// <summary>Covers the way into a zone: its picture and name, a tip, and perhaps the greeting of another player.</summary>
public sealed partial class CAutoGreeting : IResourceManagerObserver
{
    public const int TYPE_NORMAL = 0, TYPE_SKY = 1, TYPE_RAIDBOSS = 2;

    private const int WALK_COUNT_MIN = 3;
    internal const int TUTORIAL_ZONE_ID = 8001;
    private const string Walk = GuiManager.WalkClip, Sky = GuiManager.SkyClip;

    /// <summary>The picture of who greets is there, or there is none.</summary>
    private bool m_bGreetingLoaded;

    /// <summary>
    /// m_type starts as the argument of initTask, but settingBG can replace it.
    /// </summary>
    private int m_type, m_walkCount;
    private bool m_started;
    private Task m_task;
    private Image? m_imgAvatar;
    private AutoGreetingControl? m_autoGreetingControl;

    public enum Task
    {
        /// <summary>
        /// The order of the values matters: isDraw takes everything from TASK_SKY_HIGH up as
        /// visible, so a new state must be numbered with that in mind.
        /// </summary>
        TASK_INIT = 0, TASK_WAIT_DL_AVATAR = 2, TASK_DELETE = 8, TASK_END = 9, TASK_SKY_HIGH = 11, TASK_WALK_BG_LOOP = 13, TASK_RAIDBOSS = 15
    }

    private static ClipPlayer? Animation => GuiManager.guiManagerInstance()?.GetAnimation();

    /// <summary>
    /// Call it after initTask, which resets the flag. True without an avatar ends the wait for a
    /// greeting.
    /// </summary>
    public void setGreetingLoaded(bool loaded) => m_bGreetingLoaded = loaded;

    public bool isStarted() => m_started;

    [Spare]
    public void endTask() => changeTask(Task.TASK_DELETE);

    [Spare]
    public bool endCheck() => m_task is Task.TASK_END or Task.TASK_WALK_BG_LOOP;

    /// <param name="type">One of the TYPE constants.</param>
    public void initTask(int type)
    {
        // Has to come first, since it clears m_started and sets TASK_END, which the next line
        // overwrites.
        deleteObject();
        (m_started, m_task, m_type, m_bGreetingLoaded) = (true, Task.TASK_INIT, type, false);
        loadPrefab();
    }

    public bool loadPrefab()
    {
        // Does nothing while a view is live, so it can be called again. Without a UI root no view
        // is opened and the result is false.
        if (!m_autoGreetingControl.Live() && ZQUITools.FindUIRoot(false) is { } root)
        {
            m_autoGreetingControl = ZQResources.Load<Template>(AutoGreetingControl.Path)?.Open(root).Get<AutoGreetingControl>();
        }
        return m_autoGreetingControl.Live();
    }

    /// <summary>Once a frame.</summary>
    public bool proceed()
    {
        if (m_task == Task.TASK_END)
        {
            return true;
        }
        bool result = Step(out bool isLabelStale);
        if (isLabelStale)
        {
            // The walking states take their label from the progress bar, which can change between
            // frames without a change of task.
            ShowPlace();
        }
        return result;
    }

    /// <summary>Once a frame, after <see cref="proceed"/>.</summary>
    public void draw()
    {
        if (!m_autoGreetingControl.Live())
        {
            return;
        }
        // The view is hidden in the tutorial zone and after a character was created, but it stays
        // in existence and the task goes on.
        bool shown = !Game.isTutorialZone() && !Game.m_createCharaChangeZone;
        m_autoGreetingControl.enable(shown);
        if (shown && Game.m_nowGameMode != GameDataSet.GAMEMODE.MAIN)
        {
            Game.phoneInfoDirectDraw(0);
        }
    }

    /// <summary>
    /// The pattern leaves out TASK_INIT, TASK_DELETE and TASK_END, whose numbers lie below
    /// TASK_SKY_HIGH.
    /// </summary>
    [Spare]
    public bool isDraw() => Game is { m_createCharaChangeZone: false } && !Game.isTutorialZone()
        && m_task is Task.TASK_WAIT_DL_AVATAR or >= Task.TASK_SKY_HIGH;

    public void SetTipsMessage()
    {
        if (m_autoGreetingControl.Live())
        {
            m_autoGreetingControl.setTipsMessage();
        }
    }

    /// <param name="image">Of the player who greets.</param>
    public void setAvatarImage(IDownloadResource image)
    {
        var holder = new drawLib.ImageHolder();
        // Missing bytes or a failed load give null. The wait then cannot end with a greeting and
        // depends on the loaded flag or the count of walks.
        m_imgAvatar = image.getbyte is { } bytes && holder.loadImage(bytes, "AvatarImage") ? holder.getImage() : null;
    }

    public void deleteObject()
    {
        m_started = false;
        ReleasePictures();
        Animation?.Stop();
        Animation?.Rewind();
        if (m_autoGreetingControl.Live())
        {
            Scene.Destroy(m_autoGreetingControl.Node);
        }
        // Cleared before changeTask, so that its ShowPlace finds no live view and does not write
        // to the destroyed one.
        m_autoGreetingControl = null;
        changeTask(Task.TASK_END);
    }

    public void setMapInTime()
    {
    }

    public void rotateSetting()
    {
    }

    public void resourcesReady(long id, ResourceIdDataSet[]? idList, IDownloadResource?[]? datas)
    {
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
    }

    /// <summary>
    /// A missing GuiManager, animation or clip counts as not playing.
    /// </summary>
    private static bool IsPlaying(string clip) => Animation?[clip]?.Playing == true;

    private static void Play(string clip) => Animation?.Play(clip);

    private static void KeepPlaying(string clip)
    {
        if (!IsPlaying(clip))
        {
            Play(clip);
        }
    }

    private void changeTask(Task task)
    {
        // Setting the same task again neither restarts the walk clip nor touches the label.
        if (m_task == task)
        {
            return;
        }
        if (task is Task.TASK_WAIT_DL_AVATAR or Task.TASK_WALK_BG_LOOP)
        {
            Play(Walk);
        }
        m_task = task;
        ShowPlace();
    }

    private void ShowPlace()
    {
        if (m_autoGreetingControl.Live())
        {
            // A raid and the states around the start and end get an empty name, which hides the
            // label.
            m_autoGreetingControl.setMapName(m_task switch
            {
                Task.TASK_WAIT_DL_AVATAR or Task.TASK_WALK_BG_LOOP => Game.m_progBar.getLabel() ?? "",
                Task.TASK_SKY_HIGH => Texts.GREETING_SKY,
                _ => "",
            });
        }
    }
}

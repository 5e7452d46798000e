/*
 * Carries a model on from its loaded base until it is ready: it sizes tables by the motions in the
 * configuration, fills them from the shared pool or from packages, builds the actions and lets the
 * observer work. m_modelLoadTask holds the stage; loadProceed, called repeatedly, runs that
 * stage's task, which sets the next one. Without motions the chain skips to the observer, and
 * creation at once enters there too. m_mot and m_motRes are both indexed by motion number, and the
 * second keeps the pool entries that ReleaseMotions must give back.
 */
using System.Globalization;

namespace zq3d;

/// <summary>The load tasks that follow those of the base: motions, actions, and the observer's work.</summary>
public sealed partial class Model
{
    /// <summary>
    /// The numbers follow the order of the chain, and isModelCreating tests them as a range, so a
    /// new task must lie between the first and TASK_LOAD_NOTIFY_PROCESS. Those marked new hide the
    /// base's constants of the same names.
    /// </summary>
    public new const int TASK_NONE = -1, TASK_FINISHED = 6, TASK_ERROR = 7, TASK_MAX = 8;
    public const int TASK_LOAD_MODELBASE = 0, TASK_CREATE_BV = 1, TASK_CREATE_MSEC = 2, TASK_LOAD_MOTION = 3, TASK_CREATE_MGROUP = 4;
    public const int TASK_LOAD_NOTIFY_PROCESS = 5;

    /// <summary>Motions are decoded with their package, so taking one is a look-up. One a frame would keep a body away for seconds.</summary>
    private const int MotionsPerStep = 32;

    /// <summary>A higher number in a configuration is a fault in the file.</summary>
    private const int MostMotions = 4096;

    private int m_modelLoadTask;

    /// <summary>Of the motions in the configuration; -1 when it has none.</summary>
    private int m_section;

    /// <summary>
    /// Counts the entries tried, not the motions found, so a missing file is passed over and not
    /// tried again in this run.
    /// </summary>
    private int m_mtraLoadedCnt;

    // By motion number; null where there is none.
    private ActionTable?[]? m_mot;
    private ObjPool.ResourceContainer?[] m_motRes = [];

    /// <summary>The package of the motion that was loaded last.</summary>
    private ResPool.ResourceContainer? m_motionRes;

    public override bool createFromFileEx(object? character, string name, int modelId, int headFlag, bool saveCache, bool enableStompSmoke,
        bool enableShaderGlow, Colour skinBaseColor, Colour skinShadowColor, string? label, string? ugcResourceName, int attachId)
    {
        base.createFromFileEx(character, name, modelId, headFlag, saveCache, enableStompSmoke, enableShaderGlow, skinBaseColor, skinShadowColor,
            label, ugcResourceName, attachId);
        BeginNotify(); // without a configuration there are no motions to load
        // Blocks for as long as the observer answers true; without an observer one pass is enough.
        while (!isModelCreated())
        {
            TaskNotify();
        }
        return true;
    }

    public override bool createFromFileAsyncEx(object? character, string name, int modelId, int headFlag, bool forceFirst, bool saveCache,
        bool delayMode, bool enableStompSmoke, bool enableShaderGlow, Colour skinBaseColor, Colour skinShadowColor, string? label,
        string? ugcResourceName, int attachId)
    {
        if (!base.createFromFileAsyncEx(character, name, modelId, headFlag, forceFirst, saveCache, delayMode, enableStompSmoke, enableShaderGlow,
            skinBaseColor, skinShadowColor, label, ugcResourceName, attachId))
        {
            return false;
        }
        m_mtraLoadedCnt = 0;
        // The base may already have run its first step; TaskBase goes on from wherever it stands.
        m_modelLoadTask = TASK_LOAD_MODELBASE;
        return true;
    }

    /// <summary>A model whose base is sound runs its own tasks again, and so calls its observer again.</summary>
    public override void reload(object? character)
    {
        base.reload(character);
        // Asks the base alone, because the override also reports this class's own TASK_ERROR,
        // which may still be set here. The restart happens even when the base had no error and its
        // reload returned early.
        if (m_async && !base.isError())
        {
            m_modelLoadTask = TASK_LOAD_MODELBASE;
        }
    }

    public override bool isModelCreated() => m_modelLoadTask == TASK_FINISHED;

    /// <summary>Only the observer's work may be left.</summary>
    public bool isModelCreated_LNP() => m_modelLoadTask is TASK_LOAD_NOTIFY_PROCESS or TASK_FINISHED;

    public override bool isModelCreating() => m_modelLoadTask is >= TASK_LOAD_MODELBASE and <= TASK_LOAD_NOTIFY_PROCESS;

    public override bool isError() => m_modelLoadTask == TASK_ERROR || base.isError();

    /// <param name="timeLimit">Milliseconds from <paramref name="startTime"/>.</param>
    /// <param name="force">As many steps as the time allows, instead of one.</param>
    /// <returns>One of the RLP results.</returns>
    public int loadProceed(long timeLimit, long startTime, bool force)
    {
        do
        {
            switch (m_modelLoadTask)
            {
                case TASK_LOAD_MODELBASE:
                    if (TaskBase() == RLP_ERROR)
                    {
                        return RLP_ERROR;
                    }
                    if (getTask() is TASK_DOWNLOAD_DATA or TASK_LOAD_HASH)
                    {
                        return RLP_OK; // no answer can come while this loops
                    }
                    // Each pass through the base leaves a quarter of the time for the rest of this
                    // call: 40 ms becomes 10, then 2, then 0, which is up at once.
                    timeLimit /= 4;
                    break;
                case TASK_CREATE_BV:
                    m_modelLoadTask = TASK_CREATE_MSEC;
                    break;
                case TASK_CREATE_MSEC:
                    TaskMotionSection();
                    break;
                case TASK_LOAD_MOTION:
                    TaskMotions();
                    break;
                case TASK_CREATE_MGROUP:
                    TaskActions();
                    // Ends the call even under force, so the observer's work starts in a later
                    // call.
                    return RLP_NO_CONTINUE;
                case TASK_LOAD_NOTIFY_PROCESS:
                    TaskNotify();
                    break;
                case TASK_ERROR:
                    return RLP_ERROR;
                default:
                    return RLP_OK;
            }
        }
        while (force && !isModelCreated() && !IsTimeUp(timeLimit, startTime));
        return RLP_OK;
    }

    /// <summary>Takes motions that another model has loaded, for parts that move with a body.</summary>
    /// <param name="list">In rising order of their numbers.</param>
    public bool setMotion(IReadOnlyList<MotionData>? list)
    {
        // The result tells only that the list had entries. A motion that the pool lacks leaves its
        // slot null, since nothing is loaded from a package here.
        if (list is null or [])
        {
            return false;
        }
        MakeMotionTables(list[^1].m_id + 1);
        foreach (MotionData motion in list)
        {
            // The name must be the full path under which LoadMotion registered the motion, less
            // the extension.
            TakePooledMotion(motion.m_id, motion.m_name + ".mtra");
        }
        BuildActions();
        setAnimate(0, isFireAct: false, force: true);
        return true;
    }

    private static bool IsTimeUp(long timeLimit, long startTime) => JavaSystem.currentTimeMillisStatic() - startTime >= timeLimit;

    private int TaskBase()
    {
        int result = loadProceed("loadProceed");
        if (isModelBaseCreated())
        {
            // The base's result alone does not move the chain; only a finished base does, so until
            // then the next call comes back to this task.
            m_modelLoadTask = TASK_CREATE_BV;
            TakeEffectInfo();
        }
        else if (base.isError())
        {
            m_modelLoadTask = TASK_ERROR;
        }
        return result;
    }

    private void TakeEffectInfo()
    {
        foreach (ModelBehaviour behaviour in Below<ModelBehaviour>.Of(getEngineObject()))
        {
            if (behaviour.typeFlag == ModelBehaviour.Type.Effect)
            {
                m_newEffectInfo = m_figure!.GetBelow<NewEffectInfo>(inactiveToo: true);
                // Collects the effect's players and particles and sets its clock to 0, so the
                // timeout counts from here.
                m_newEffectInfo?.SetParam();
                return;
            }
        }
    }

    private void TaskMotionSection()
    {
        m_section = m_mtxt?.getId("motion") ?? -1;
        int entries = m_section < 0 ? 0 : m_mtxt!.getSectionCount(m_section);
        if (entries == 0)
        {
            BeginNotify();
            return;
        }
        // The last entry sizes the tables, so the section should rise by number: a last key of 7
        // gives 8 slots, 0 to 7. If that key is no number, -1 + 1 gives empty tables and
        // TaskMotions takes none.
        MakeMotionTables(MotionNumber(entries - 1) + 1);
        m_baseName = ConfiguredBaseName ?? "";
        m_mtraLoadedCnt = 0;
        m_modelLoadTask = TASK_LOAD_MOTION;
    }

    /// <returns>-1 for a key that is no motion number.</returns>
    private int MotionNumber(int entry) =>
        int.TryParse(m_mtxt!.getSectionName(m_section, entry), CultureInfo.InvariantCulture, out int number) && number is >= 0 and < MostMotions
            ? number
            : -1;

    private void TaskMotions()
    {
        if (m_section <= 0 || m_mtxt is null)
        {
            BeginNotify();
            return;
        }
        int entries = m_mtxt.getSectionCount(m_section);
        // With 70 entries this takes three calls: 32, 32 and 6.
        for (int taken = 0; taken < MotionsPerStep && m_mtraLoadedCnt < entries; taken++)
        {
            int entry = m_mtraLoadedCnt++, number = MotionNumber(entry);
            string file = m_mtxt.TextAt(m_section, entry), path = $"{Folder}{m_baseName}/{file}";
            // The cast turns -1 into 4294967295, so one comparison rejects both bad keys and
            // numbers beyond the tables.
            if (file.Length > 0 && (uint)number < m_motRes.Length && !TakePooledMotion(number, path))
            {
                LoadMotion(number, path);
            }
        }
        if (m_mtraLoadedCnt >= entries)
        {
            m_modelLoadTask = TASK_CREATE_MGROUP;
        }
    }

    private bool TakePooledMotion(int number, string path)
    {
        if (pool.getResource(path, REF_NAME) is not { } entry)
        {
            return false;
        }
        if (entry.obj is not ActionTable table || !table.res.Live())
        {
            // The entry was taken under REF_NAME and will not reach m_motRes, so it must be given
            // back here. Returning false then lets TaskMotions load the file afresh.
            pool.release(entry, REF_NAME);
            pool.Forget(path); // its package is gone, and may have come again
            return false;
        }
        m_motRes[number] = entry;
        m_mot![number] = table.index == number ? table : new(table.res, number); // one file may serve several numbers
        return true;
    }

    private void LoadMotion(int number, string path)
    {
        if (PoolLookup.Hold(path, REF_NAME) is not { } package)
        {
            return;
        }
        // Only the latest package is held, so motions that follow one another from the same
        // package find it still there.
        Replace(ref m_motionRes, package);
        if (package.findObject(path, "Model.taskLoadMotion") is not Node motion)
        {
            return;
        }
        var table = new ActionTable(motion, number);
        // An effect's motion without a default clip borrows the one of the figure's own player.
        if (table.anim is { Default: null } && getEngineObject() is { } figure && figure.Name.StartsWith("eff_", StringComparison.Ordinal))
        {
            table.anim.Default = figure.Get<ClipPlayer>()?.Default;
        }
        m_mot![number] = table;
        // Kept like an entry taken from the pool, so ReleaseMotions treats both alike.
        m_motRes[number] = pool.register(path, table, REF_NAME);
    }

    private void TaskActions()
    {
        BuildActions();
        if (getEngineObject() is { } figure && findLinkModel() is { } link)
        {
            link.AddAnimation(m_mot);
            m_figAnimation = figure.Get<ClipPlayer>();
            m_animNumMapper = figure.Get<AnimationNumberMapper>();
        }
        // Action 0 is set before the observer is called, so the observer meets a model that
        // already has an action.
        setAnimate(0, isFireAct: false, force: true);
        BeginNotify();
    }

    private void BeginNotify()
    {
        // Set before the call, so isModelCreated_LNP is already true inside the observer's first
        // callback.
        m_modelLoadTask = TASK_LOAD_NOTIFY_PROCESS;
        m_mlo?.modelLoadNotifyProcess_First();
    }

    private void TaskNotify()
    {
        // True means that the observer has more to do and is called again in the next step. No
        // observer gives null, which also finishes the model.
        if (m_mlo?.modelLoadNotifyProcess() != true)
        {
            m_modelLoadTask = TASK_FINISHED;
        }
    }

    private void MakeMotionTables(int count)
    {
        // The old entries go back to the pool first; once the arrays are replaced, nothing here
        // could release them.
        ReleaseMotions();
        m_mot = new ActionTable?[count];
        m_motRes = new ObjPool.ResourceContainer?[count];
    }

    private void ReleaseMotions()
    {
        foreach (ObjPool.ResourceContainer? entry in m_motRes)
        {
            if (entry is not null)
            {
                pool.release(entry, REF_NAME);
            }
        }
        // Emptied so that a second call, such as destroy after an earlier release, gives nothing
        // back twice.
        m_motRes = [];
        m_mot = null;
    }
}

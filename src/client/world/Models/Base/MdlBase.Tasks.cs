/*
 * Runs the loading of a model as a state machine: m_task names the step that is due, and
 * loadProceed does it. TaskFirst finds the source, then come the file list and download if needed,
 * the configuration, the template, the texture slots and the textures. TASK_LOAD_HASH and
 * TASK_DOWNLOAD_DATA wait for the resource manager's callbacks, which change the shared state
 * between calls. Fail ends the chain in TASK_ERROR, which loadProceed does not leave, and neither
 * does it leave TASK_FINISHED.
 */
namespace zq3d;

/// <summary>The chain of load tasks: one small step for each call, so that no frame waits.</summary>
public partial class MdlBase
{
    /// <summary>
    /// The numbers are not the order of the steps: TASK_DOWNLOAD_DATA is 5 but leads to
    /// TASK_LOAD_MTXT, 2. isModelCreating relies on the range 0 to 6.
    /// </summary>
    public const int TASK_NONE = -1, TASK_LOAD_1ST = 0, TASK_LOAD_HASH = 1, TASK_LOAD_MTXT = 2, TASK_LOAD_MBAC = 3, TASK_LOAD_TEXTURE = 4;
    public const int TASK_DOWNLOAD_DATA = 5, TASK_SET_TEXTURE = 6, TASK_FINISHED = 7, TASK_ERROR = 8, TASK_MAX = 9;
    public const int RLP_OK = 0, RLP_ERROR = 1, RLP_NO_CONTINUE = 2;

    private int m_task = TASK_NONE;

    /// <summary>The name under which the configuration is held in the object pool.</summary>
    private string? m_mtxtResName;

    /// <summary>The package that the configuration came in.</summary>
    private ResPool.ResourceContainer? m_mtxtRes;

    /// <summary>
    /// Registered only after the engine object was made; ReleasePackages gives it back.
    /// </summary>
    private ObjPool.ResourceContainer? m_figurePrefabRes;

    /// <summary>The model's name up to and with its last slash.</summary>
    protected string Folder => m_modelName[..(m_modelName.LastIndexOf('/') + 1)];

    /// <summary>What the configuration calls the template and the folder of the motions; null when it does not.</summary>
    protected string? ConfiguredBaseName => m_mtxt?.getId("base") is >= 0 and int section ? m_mtxt.getText(section, "name", null) : null;

    private string ConfigurationName => m_modelName + "_mtxt";

    public int getTask() => m_task;

    public virtual bool isModelCreated() => m_task == TASK_FINISHED;

    public bool isModelBaseCreated() => m_task == TASK_FINISHED;

    /// <summary>
    /// True while the textures are still being set, because the engine object exists by then.
    /// </summary>
    public bool isModelBaseCreated_ST() => m_task is TASK_SET_TEXTURE or TASK_FINISHED;

    public virtual bool isModelCreating() => m_task is >= TASK_LOAD_1ST and <= TASK_SET_TEXTURE;

    public virtual bool isError() => m_task == TASK_ERROR;

    /// <param name="label">Who calls.</param>
    /// <returns>One of the RLP results.</returns>
    public int loadProceed(string label)
    {
        // RLP_ERROR comes only from the first and the configuration step. A failure in another
        // step shows in isError.
        switch (m_task)
        {
            case TASK_LOAD_1ST:
                return TaskFirst() ? RLP_OK : RLP_ERROR;
            // Until hashLoaded has stored the list no case matches, and the call just returns
            // RLP_OK.
            case TASK_LOAD_HASH when m_loadedResourceIdSet is { } files:
                DownloadModel(Array.FindAll(files, static file => file.getSize() > 0));
                break;
            case TASK_LOAD_MTXT:
                return TaskConfiguration() ? RLP_OK : RLP_ERROR;
            case TASK_LOAD_MBAC:
                TaskTemplate();
                break;
            case TASK_LOAD_TEXTURE:
                TaskTextureSlot();
                break;
            case TASK_DOWNLOAD_DATA:
                return RLP_NO_CONTINUE;
            case TASK_SET_TEXTURE:
                // The task is compared again because the call itself may change it, and a failure
                // must not be overwritten with TASK_FINISHED.
                if (!taskSetTextureProcess() && m_task == TASK_SET_TEXTURE)
                {
                    m_task = TASK_FINISHED;
                }
                break;
        }
        return RLP_OK;
    }

    /// <summary>Decides where the model comes from.</summary>
    private bool TaskFirst()
    {
        // The default for data that is already here. It is set first because DownloadModel and
        // RequestFileList replace it with their own waiting task.
        m_task = TASK_LOAD_MTXT;
        if (DownloadLists.getDownloadModelInfo(m_modelId, m_ugcResourceName) is { m_isValidHash: true } listed)
        {
            string file = getModelFilename(m_modelId, m_ugcResourceName);
            return TakeLoadedPackage(file) || DownloadModel([new(file, listed.getHash(), 0)]);
        }
        if (pool.getResource(ConfigurationName, REF_NAME) is { } parsed)
        {
            // This was only a test for presence; TaskConfiguration takes its own hold.
            parsed.decRefCounter(REF_NAME);
            return true;
        }
        if (PoolLookup.Peek<EngineObject>(ConfigurationName, REF_NAME) is not null)
        {
            return true;
        }
        // Below 20000 the server is asked for the files; from 20000 on a model must be in the
        // download list, so 19999 asks and 20000 fails.
        if (m_modelId >= MODELID_ITEM_START)
        {
            return Fail("no list names it");
        }
        RequestFileList();
        return true;
    }

    private bool TaskConfiguration()
    {
        string name = ConfigurationName;
        // Models of the same name share one parsed configuration, so only the first of them reads
        // the file.
        if (pool.getResource(name, REF_NAME) is { } shared)
        {
            m_mtxt = shared.obj as IBN;
        }
        else
        {
            var read = new IBN();
            m_mtxt = read.createFromFile(name) && read.HasSections ? read : null;
            pool.register(name, m_mtxt, REF_NAME);
        }
        // Stored before the check for failure, as ReleaseConfiguration does nothing without the
        // name and would keep the hold on the package.
        m_mtxtResName = name;
        Replace(ref m_mtxtRes, PoolLookup.Hold(name, REF_NAME));
        if (m_mtxt is null)
        {
            return Fail("its configuration is missing or damaged");
        }

        // Models that are coloured by their vertices have no texture slots.
        int textures = m_mtxt.getId("texture"), special = m_mtxt.getId("spConfig");
        MakeSlots(textures < 0 ? 0 : m_mtxt.getSectionCount(textures));
        // 1 when the section or the value is absent; a configured 0 makes isValidShadowScale
        // false.
        m_shadowScale = special < 0 ? 1 : m_mtxt.getFloat(special, "shadowScale", 1);
        m_task = TASK_LOAD_MBAC;
        return true;
    }

    private void TaskTemplate()
    {
        long start = JavaSystem.currentTimeMillisStatic();
        // With no configured name, a model "a/b" uses "a/b_prefab"; with "a/c" configured it uses
        // "a/c_prefab".
        string name = (ConfiguredBaseName ?? m_modelName) + "_prefab";
        Replace(ref m_modelRes, PoolLookup.Hold(name, REF_NAME));
        // The link must exist before SendCreate sends to it, and registering a second one throws.
        if (findLinkModel() is null)
        {
            registLinkModel(m_parentCharacter);
        }
        if (m_modelRes?.findObject(name, "MdlBase.TaskTemplate") is Node template && SendCreate(CreateCommand(name)))
        {
            m_figurePrefabRes = pool.register(m_modelName, template, REF_NAME);
            m_task = TASK_LOAD_TEXTURE;
        }
        else
        {
            Fail("its template is missing or damaged");
        }
        ms_constructTime += JavaSystem.currentTimeMillisStatic() - start;
    }

    /// <returns>False.</returns>
    private bool Fail(string why)
    {
        // Only the first attempt is logged, so retries do not fill the log. The result is always
        // false, so that callers can return it directly.
        if (m_retryTime == 0)
        {
            Log.Warning($"Model {m_modelId} \"{m_modelName}\" ({m_label}) cannot be loaded: {why}.");
        }
        m_task = TASK_ERROR;
        return false;
    }

    private void ReleaseConfiguration()
    {
        // The name is null before the configuration step and after a release, so a repeated call
        // does nothing.
        if (m_mtxtResName is not { } name)
        {
            return;
        }
        if (m_mtxt is not null)
        {
            pool.release(name, REF_NAME); // the parsed data goes with its last holder
        }
        Replace(ref m_mtxtRes, null);
        m_mtxt = null;
        m_mtxtResName = null;
    }
}

namespace yxMobile;

/// <summary>The work of a frame: who comes first, and how long models may load.</summary>
public sealed partial class DrawObjectManager
{
    // Milliseconds a frame for the loading of one model, and of all.
    public const int MODEL_PROCEED_LIMIT_BASE_TIME_MS = 30, MODEL_PROCEED_TOTAL_LIMIT_BASE_TIME_MS = 80;
    public const int MODEL_PROCEED_LIMIT_BASE_TIME_MS_60FPS = 8, MODEL_PROCEED_TOTAL_LIMIT_BASE_TIME_MS_60FPS = 20;

    /// <summary>Who is nearer to the player than this loads first.</summary>
    public const float FORCE_LOAD_CAMERA_DIST = 100, FORCE_LOAD_CAMERA_DIST2 = FORCE_LOAD_CAMERA_DIST * FORCE_LOAD_CAMERA_DIST;

    private const int PriorityNear = 1, PriorityHigh = 2;
    private const int NoResume = -1;
    private const int MostLoadingRequests = 10;
    private const int FastCreateLimitMs = 1000;

    /// <summary>After this time in a pass, parts of a body that shows already only load when another model has begun to.</summary>
    private const int PartsWindowMs = 30;

    /// <summary>A pass this slow stops the loading for some frames.</summary>
    private const int SlowPassMs = 100, FramesAfterSlowPass = 3;

    public static int ms_modelProceedLimitBaseTimeMs = MODEL_PROCEED_LIMIT_BASE_TIME_MS;
    public static int ms_modelProceedTotalLimitBaseTimeMs = MODEL_PROCEED_TOTAL_LIMIT_BASE_TIME_MS;

    /// <summary>Of the last pass: models whose body cannot show yet, and all that are not complete.</summary>
    public int m_needLoadBaseModelNum, m_needLoadModelNum;

    private readonly List<DrawObjectManagerObject> _order = [], _ordinary = [];
    private readonly SortedCharaList _ordinaryByDistance = new();

    /// <summary>Seconds in the zone.</summary>
    private float m_proceedTime;

    /// <summary>Where in the order the time for loading ran out; the next frames go on there.</summary>
    private int m_spriteProceedCounter = NoResume;

    /// <summary>A model has begun to load in this pass.</summary>
    private bool m_spriteProceedOne_LoadModel;
    private long m_prevLoadModelTime, m_skipLoadModelCount;

    /// <param name="oneFrameLate">Seconds; with 0 characters come and go, but nobody moves.</param>
    public void proceed(float oneFrameLate)
    {
        m_proceedTime += m_enableProceedTime ? oneFrameLate : 0;
        m_modelCache.update();
        m_modelCachePC.update();
        updateDynamicCharaCreateMax();
        deleteSpriteProceed();
        createStageObjectsProceed();
        if (oneFrameLate == 0)
        {
            return;
        }

        PutInOrder();
        LoadingPass pass = BeginPass(oneFrameLate);
        for (int i = 0; i < _order.Count; i++)
        {
            DrawObjectManagerObject dobj = _order[i];
            dobj.asdProceed(oneFrameLate);
            StepModel(dobj, i, ref pass);
            if (dobj.m_hp > 0)
            {
                MoveGuarded(dobj, oneFrameLate);
            }
        }
        m_prevLoadModelTime = JavaSystem.currentTimeMillisStatic() - pass.Start;

        int last = _order.Count - 1;
        if (pass.LastLoaded == NoResume || pass.LastLoaded == last || m_spriteProceedCounter >= last || _order.Count > m_renewObject.Count)
        {
            m_spriteProceedCounter = NoResume;
        }
    }

    /// <summary>Destroys models that have waited long enough, a few at a time.</summary>
    public void deleteSpriteProceed()
    {
        if (!m_modelCache.delayDeleteListProceed())
        {
            m_modelCachePC.delayDeleteListProceed();
        }
    }

    public void deleteDelSpriteAll()
    {
        m_modelCache.deleteDelayListAll();
        m_modelCachePC.deleteDelayListAll();
    }

    /// <summary>First those that matter to the player, then the others by their distance.</summary>
    private void PutInOrder()
    {
        _order.Clear();
        _ordinary.Clear();
        foreach (DrawObjectManagerObjectGroup group in m_group)
        {
            foreach (DrawObjectManagerObject dobj in group.m_list)
            {
                if (dobj.m_characterId == 0)
                {
                    continue;
                }
                bool matters = HatesMe(dobj) || IsSelected(dobj) || IsTracked(dobj) || IsInParty(dobj);
                dobj.m_fastCreateMode |= matters;
                dobj.setDrawPriority(matters || dobj.isMonster() ? PriorityHigh : 0);
                dobj.m_sprite!.m_asyncNoWait |= dobj.m_fastCreateMode;
                (matters ? _order : _ordinary).Add(dobj);
            }
        }
        _ordinaryByDistance.m_pos.copyFrom(Game.m_myPos);
        _ordinaryByDistance.Fill(_ordinary);
        for (int i = 0; i < _ordinary.Count; i++)
        {
            DrawObjectManagerObject dobj = _ordinaryByDistance[i];
            if (dobj.getDrawPriority() == 0 && _ordinaryByDistance.m_list[i].m_sort < FORCE_LOAD_CAMERA_DIST2)
            {
                dobj.setDrawPriority(PriorityNear);
            }
            _order.Add(dobj);
        }
    }

    /// <summary>The more of the last frame the game's own work took, the less time models get.</summary>
    private LoadingPass BeginPass(float seconds)
    {
        var pass = new LoadingPass
        {
            Seconds = seconds,
            Start = JavaSystem.currentTimeMillisStatic(),
            ModelLimit = ms_modelProceedLimitBaseTimeMs,
            TotalLimit = ms_modelProceedTotalLimitBaseTimeMs,
            HiddenMayLoad = !m_spriteProceedOne_LoadModel,
            LastLoaded = NoResume,
        };
        long work = Game.m_lastProcessTimeMS;
        float frame = Game.m_realOneFrameSpeed * 1000;
        if (work >= 1 && frame > 0)
        {
            pass.ModelLimit = 2 * frame <= work ? 1 : Math.Clamp((int)(pass.ModelLimit * frame / (2 * work)), 1, 2 * pass.ModelLimit);
            pass.TotalLimit = Math.Max(1, pass.TotalLimit - work);
        }
        m_spriteProceedOne_LoadModel = false;
        m_needLoadBaseModelNum = m_needLoadModelNum = 0;
        m_skipLoadModelCount = m_prevLoadModelTime > SlowPassMs ? FramesAfterSlowPass : Math.Max(0, m_skipLoadModelCount - 1);
        return pass;
    }

    /// <summary>Lets a model move, and load when it is its turn.</summary>
    private void StepModel(DrawObjectManagerObject dobj, int index, ref LoadingPass pass)
    {
        ORVPlayerCharacter model = dobj.m_sprite!;
        if (model.isModelCreatedAll())
        {
            // Its textures may still be on their way.
            model.proceed(pass.Seconds, pass.ModelLimit, pass.Start, false);
            EndResumeAt(index);
            return;
        }

        bool inView = model.isCreated() && IsInView(dobj);
        bool hasTurn = inView || (model.isCreated() && pass.HiddenMayLoad);
        if (hasTurn && !inView && !model.isError()) // one that cannot load would keep the turn for ever
        {
            pass.HiddenMayLoad = false;
        }
        if (!hasTurn)
        {
            EndResumeAt(index);
        }
        int priority = hasTurn ? dobj.getDrawPriority() : 0;
        bool ready = model.isModelDrawReadyCreated();
        bool load = PassesGate(ready, pass) && hasTurn;

        if (dobj.m_fastCreateMode || priority > PriorityNear || NoLimitProcessFlag || (priority == PriorityNear && !ready))
        {
            m_spriteProceedOne_LoadModel |= !model.isModelAndTextureCreated();
            model.proceed(pass.Seconds, dobj.m_fastCreateMode ? FastCreateLimitMs : ms_modelProceedLimitBaseTimeMs, JavaSystem.currentTimeMillisStatic(), true);
        }
        else
        {
            load &= HasTimeFor(index, ref pass);
            m_spriteProceedOne_LoadModel |= load && !model.isModelAndTextureCreated();
            model.proceed(pass.Seconds, pass.ModelLimit, pass.Start, load);
        }
        if (inView)
        {
            AwaitModel(dobj, pass.Seconds);
        }
    }

    /// <summary>Counts an incomplete model, and tells whether the loaders can take more.</summary>
    private bool PassesGate(bool ready, in LoadingPass pass)
    {
        m_needLoadModelNum++;
        m_needLoadBaseModelNum += ready ? 0 : 1;
        bool busy = MdlBase.getCurrentLoadingRequestNum() > MostLoadingRequests || m_skipLoadModelCount > 0;
        return ready ? m_spriteProceedOne_LoadModel || !(busy || pass.Elapsed > PartsWindowMs) : !busy;
    }

    private bool HasTimeFor(int index, ref LoadingPass pass)
    {
        if (index < m_spriteProceedCounter)
        {
            return false;
        }
        if (m_spriteProceedOne_LoadModel && pass.Elapsed > pass.TotalLimit)
        {
            m_spriteProceedCounter = m_spriteProceedCounter == NoResume ? index : m_spriteProceedCounter;
            return false;
        }
        pass.LastLoaded = index;
        return true;
    }

    private void EndResumeAt(int index)
    {
        if (m_spriteProceedCounter == index)
        {
            m_spriteProceedCounter = NoResume;
        }
    }

    /// <summary>One walk through all models. Times in milliseconds, but for the frame's own.</summary>
    private struct LoadingPass
    {
        public float Seconds;
        public long Start, TotalLimit;
        public int ModelLimit;

        /// <summary>One model out of view may still load.</summary>
        public bool HiddenMayLoad;

        /// <summary>The index of the last ordinary model that had time to load.</summary>
        public int LastLoaded;

        public readonly long Elapsed => JavaSystem.currentTimeMillisStatic() - Start;
    }
}

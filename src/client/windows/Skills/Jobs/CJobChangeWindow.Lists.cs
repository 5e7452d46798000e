/*
 * Reads the server's lists of classes and skills and turns them into what the views show.
 * requestJobList empties the lists, sets the step and starts the wait; the reply passes through
 * TakeJobs, which fills m_jobList, ends the wait through EndAsking, rebuilds m_jobListIndex and
 * hands the sorted classes to the top window. Skills come through recvSkillList and are kept by
 * class id. The same replies also serve the skill list window, so both paths look at
 * Game.m_controlMode. Positions count in screen order and must go through GetSelectedJob to reach
 * a class.
 */
namespace yxMobile;

/// <summary>The classes and their skills, as the server tells them.</summary>
public sealed partial class CJobChangeWindow
{
    /// <summary>In the server's order.</summary>
    private readonly List<JobListDataSet> m_jobList = [];

    /// <summary>The order on the screen: indexes into the list, the present class first.</summary>
    private readonly List<int> m_jobListIndex = [];

    /// <summary>By class: the skills that were asked for last.</summary>
    private readonly Dictionary<int, List<SkillListDataSet>> m_skillList = [];

    /// <summary>Whose list it is.</summary>
    private int m_characterId;

    private const int METER_LENGTH = 184;

    /// <summary>The chosen class, in the order on the screen.</summary>
    private int m_cursorJobListIndex;

    public JobListDataSet? getSelectedJob() => GetSelectedJob(m_cursorJobListIndex);

    /// <summary>
    /// Turns a screen position into a class; a position outside the list gives null. The indexes
    /// fit only the m_jobList they were built from, so a changed list needs createJobListIndex
    /// before the next lookup.
    /// </summary>
    public JobListDataSet? GetSelectedJob(int cursorIndex) =>
        cursorIndex >= 0 && cursorIndex < m_jobListIndex.Count ? m_jobList[m_jobListIndex[cursorIndex]] : null;

    /// <summary>The present class is in the list.</summary>
    [Spare]
    public bool checkJobId() => m_jobList.Exists(job => job.m_id == Game.m_myStatus.GetClassID());

    /// <summary>
    /// Position 0 holds the present class only if the server listed it; otherwise it is the first
    /// class sent.
    /// </summary>
    public JobListDataSet? getCurrentJob() => GetSelectedJob(0);

    /// <summary>Of the chosen class; null when its skills are not here.</summary>
    public SkillListDataSet? getSelectedSkill(int index) =>
        getSelectedJob() is { } job && m_skillList.TryGetValue(job.m_id, out List<SkillListDataSet>? skills) ? skills.ElementAtOrDefault(index) : null;

    /// <summary>The character knows that skill as soon as it has the class.</summary>
    public bool isLearningSkill(int index) =>
        getSelectedJob() is { m_isChanged: true } job && getSelectedSkill(index) is { } skill && skill.m_level <= job.m_skillRank;

    public void recvJobList4(byte[] bytes, int length) => TakeJobs(bytes, length, ReadJob);

    /// <summary>The older form: no price and no needed items.</summary>
    public void recvJobList3(byte[] bytes, int length) => TakeJobs(bytes, length, static body => ReadJobHead(body, static b => b.readString8S(), static b => b.readString16S()));

    /// <summary>
    /// No class id is read from the message, so the skills are stored under the player's own class
    /// or the selected one, depending on which window is open.
    /// </summary>
    public void recvSkillList(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        if (body.ReadList(body.readInt32(), ReadSkill) is not { } skills)
        {
            return;
        }
        int mode = Game.m_controlMode;
        if (mode == GameDataSet.CTRLMODE_SKILL_LIST_WINDOW)
        {
            m_skillList[Game.m_myClass] = [.. skills];
        }
        else if (mode == getType() && getSelectedJob() is { } job)
        {
            m_skillList[job.m_id] = [.. skills];
            DetailWindow?.ShowPreparingWindow(false);
            // When an awaited reply is empty, EndAsking has already destroyed the views and shown
            // the failure, so nothing is left to fill.
            if (!EndAsking(Step.AskingSkills, hasContent: skills.Length > 0))
            {
                return;
            }
        }
        SetJobList();
        DetailWindow?.SetSkillList([.. skills]);
    }

    private static JobListDataSet ReadJob(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        JobListDataSet job = ReadJobHead(body, static b => b.readSz2(), static b => b.readSz2());
        job.m_priceMiniKorb = body.readInt64();
        job.m_needItems = body.ReadList(body.readInt8(), static b =>
        {
            BinaryAdapter.ChunkBlock item = b.chunkBlockStart();
            var needed = new JobChangeItemData(m_itemSrcId: b.readInt32(), m_itemNum: b.readInt32(), m_itemName: b.readSz2());
            item.end();
            return needed;
        }) ?? [];
        chunk.end();
        return job;
    }

    /// <summary>
    /// The two readers are parameters because the older form reads the name and the longer texts
    /// with different string formats. The reads follow the order of the bytes, so moving one shifts
    /// the values after it.
    /// </summary>
    private static JobListDataSet ReadJobHead(BinaryAdapter body, Func<BinaryAdapter, string> readName, Func<BinaryAdapter, string> readText)
    {
        var job = new JobListDataSet
        {
            m_id = body.readInt32(),
            m_name = readName(body),
            m_level = body.readInt32(),
        };
        int next = body.readInt32(), now = body.readInt32();
        // Scales the experience to the gauge: 250 of 1000 gives 184 * 250 / 1000 = 46, and 1500 of
        // 1000 is held at 184. A next value of 0 or less gives 0 and avoids the division. The
        // product is a long because an int would overflow once now passes about 11.6 million.
        job.m_nextExp = next > 0 ? (int)Math.Clamp((long)METER_LENGTH * now / next, 0, METER_LENGTH) : 0;
        job.m_skillRank = body.readInt32();
        body.skipInt64();
        job.m_dispType = body.readInt8();
        job.m_exposition = readText(body);
        job.m_exposition2 = readText(body);
        job.m_isChanged = body.readInt8() != 0;
        return job;
    }

    /// <summary>
    /// The initialisers run in the order written, which has to stay the order of the bytes.
    /// </summary>
    private static SkillListDataSet ReadSkill(BinaryAdapter body) => new()
    {
        m_id = body.readInt32(),
        m_iconIndex = body.readInt32(),
        m_name = body.readStringS(),
        m_level = body.readInt32(),
        m_dispType = body.readInt32(),
        m_isPassive = body.readInt8() != 0,
        m_isSuccession = body.readInt8() != 0,
        m_exposition = body.readStringS(),
    };

    /// <summary>
    /// The step is set before sending because EndAsking ends the wait only while it is AskingJobs.
    /// m_reload is dropped already here; if no classes arrive, closeLayer sets it again because
    /// m_jobList is empty.
    /// </summary>
    private void requestJobList()
    {
        m_reload = false;
        ClearLists();
        _step = Step.AskingJobs;
        Requests.clientJobChangeListRequest();
        _answer.Begin(SetErrorInfoDialog);
    }

    /// <summary>A list has come.</summary>
    /// <returns>False when the window was waiting for it in vain: the player is told.</returns>
    private bool EndAsking(Step asking, bool hasContent)
    {
        // A reply that comes in another step may still update the lists, but it leaves the step
        // and a running wait alone.
        if (_step != asking)
        {
            return true;
        }
        if (!hasContent)
        {
            SetErrorInfoDialog();
            return false;
        }
        _answer.End();
        _step = Step.Choosing;
        return true;
    }

    private void ClearLists()
    {
        m_jobList.Clear();
        m_jobListIndex.Clear();
        m_skillList.Clear();
    }

    private void TakeJobs(byte[] bytes, int length, Func<BinaryAdapter, JobListDataSet> read)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        body.skipInt32();
        // Without a readable list nothing is replaced, and a running wait goes on.
        if (body.ReadList(body.readInt32(), read) is not { } jobs)
        {
            return;
        }
        m_jobList.Clear();
        m_jobList.AddRange(jobs);
        if (Game.m_controlMode == GameDataSet.CTRLMODE_SKILL_LIST_WINDOW)
        {
            m_cursorJobListIndex = 0;
        }
        else if (Game.m_controlMode == getType())
        {
            TopWindow?.EnablePreparingWindow(false);
            if (!EndAsking(Step.AskingJobs, hasContent: jobs.Length > 0))
            {
                return;
            }
        }
        createJobListIndex();
        SetJobList();
    }

    private void createJobListIndex()
    {
        int own = Game.m_myStatus.GetClassID();
        m_jobListIndex.Clear();
        // False sorts before true and OrderBy is stable, so only the own class moves: with own
        // class 5 and ids 3, 5, 8 the result is 1, 0, 2.
        m_jobListIndex.AddRange(Enumerable.Range(0, m_jobList.Count).OrderBy(i => m_jobList[i].m_id != own));
    }

    private void SetJobList() => TopWindow?.ShowJobs([.. Enumerable.Range(0, m_jobListIndex.Count).Select(i => GetSelectedJob(i)!)], m_cursorJobListIndex);

    /// <summary>One class.</summary>
    public sealed class JobListDataSet
    {
        public int m_id, m_level, m_skillRank;

        /// <summary>The length of the experience gauge.</summary>
        public int m_nextExp;
        public int m_dispType;
        public string m_name = "";

        /// <summary>One line, and the page of the class.</summary>
        public string m_exposition = "", m_exposition2 = "";

        /// <summary>The character may take it up.</summary>
        public bool m_isChanged;
        /// <summary>
        /// Stays 0, and m_needItems stays empty, when the classes came through recvJobList3.
        /// </summary>
        public long m_priceMiniKorb;
        public JobChangeItemData[] m_needItems = [];
    }

    public sealed record JobChangeItemData(int m_itemSrcId, int m_itemNum, string m_itemName);

    /// <summary>One skill of a class.</summary>
    public sealed class SkillListDataSet
    {
        public int m_id, m_iconIndex, m_dispType;

        /// <summary>The skill rank at which the class learns it.</summary>
        public int m_level;
        public string m_name = "", m_exposition = "";
        public bool m_isPassive, m_isSuccession;
    }
}

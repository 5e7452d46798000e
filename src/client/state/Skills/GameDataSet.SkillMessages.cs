/*
 * Turns the server's skill messages into the game state's collections and tells the windows that
 * show them. Each list handler reads its whole list into an array first and touches the state only
 * when that succeeded, so a message that ends too early cannot leave a half-filled collection. The
 * collections are updated before the shortcuts, menus and windows are refreshed, since those are
 * to show the new content. Some messages depend on others: the slots of the succession window are
 * filled with the help of the inherited ids from an earlier notification.
 */
namespace yxMobile;

/// <summary>What the server tells of skills. A list whose message ends before its last entry begins leaves the old one.</summary>
public sealed partial class GameDataSet
{
    /// <returns>How many the message tells of.</returns>
    public int renewSkillList4FromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        int count = body.readInt32();
        if (body.ReadList(count, SkillReader.ReadOwn, lastMayBeShort: true) is { } skills)
        {
            // This message is the full list, so skills added by recvItemSkillInfoNotify go as
            // well, unless it names them.
            m_skillListAll.Clear();
            AddSkills(skills);
            // An empty view is stored as null, which is how m_skillListView says that there is
            // nothing to show.
            m_skillListView = VisibleSkills() is { Length: > 0 } visible ? visible : null;
            ShowNewSkills();
        }
        // This is the count the message announced, also when the list was rejected and nothing
        // changed.
        return count;
    }

    /// <summary>The older form: it adds skills, and an empty one takes all away.</summary>
    public int renewSkillList3FromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        int count = body.readInt32();
        if (body.ReadList(count, SkillReader.ReadOld, lastMayBeShort: true) is { } skills)
        {
            // Without this case an empty message would change nothing, as AddSkills only adds or
            // replaces. With skills 5 and 7 held, a message with 7 and 9 leaves 5, the new 7 and
            // 9.
            if (count == 0)
            {
                m_skillListAll.Clear();
            }
            AddSkills(skills);
            // With null here getSkillListViewNum gives 0 and sortSkillViewList does nothing, until
            // a message of the newer form builds the view.
            m_skillListView = null;
            ShowNewSkills();
        }
        return count;
    }

    /// <summary>Skills that come with items.</summary>
    public void recvItemSkillInfoNotify(BinaryAdapter body)
    {
        // The message starts with a block whose fields are not used; it is opened and closed at
        // once so that the count can be read after it.
        body.chunkBlockStart().end();
        AddSkills(body.ReadList(body.readInt32(), SkillReader.ReadOfItem, lastMayBeShort: true) ?? []);
    }

    public void recvReinforceSkillInfoNotify(BinaryAdapter body)
    {
        if (body.ReadList(body.readInt32(), SkillReader.ReadOfItem, lastMayBeShort: true) is not { } skills)
        {
            return;
        }
        // Replaces the whole list, which is kept apart from m_skillListAll. It must be set before
        // the open windows are told.
        m_ItemSkillList = [.. skills];
        if (m_EquipWindow.isOpenLayer())
        {
            m_EquipWindow.recvReinforceSkillInfo();
        }
        if (m_DressUpEquipWindow.isOpenLayer())
        {
            m_DressUpEquipWindow.recvReinforceSkillInfo();
        }
    }

    /// <summary>The lines that cool down.</summary>
    public void renewSkillStatusFromByte2(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        if (body.ReadList(body.readInt32(), ReadRecastLine) is { } lines)
        {
            // Replacing the list is what frees a line for checkSkillDowntime: a line that the
            // message no longer names is ready again.
            m_skillStatus = lines.Length > 0 ? lines : null;
            m_MainUI.m_shortcutManager2.updateSkillStatus();
        }
    }

    public void renewPassiveSkillListFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        int result = body.readInt32();
        (SkillDataSet, int)[]? skills = result == 1 ? body.ReadList(body.readInt32(), SkillReader.ReadPassive, lastMayBeShort: true) : null;
        // The records are the keys and are compared by reference, so two entries with the same
        // skill id do not clash. A refused or cut-off answer keeps the old list, and the open
        // window gets -1.
        m_passiveSkillList = skills?.ToDictionary() ?? m_passiveSkillList;
        if (m_passiveWindow.isOpenLayer())
        {
            m_passiveWindow.SetCommunicateResult(skills is null ? -1 : 1);
        }
    }

    /// <summary>The skills that may be inherited.</summary>
    public int renewSuccessionSkillListFromByte3(byte[] bytes, int length)
    {
        const int listMode = 2;
        var body = new BinaryAdapter(bytes, 0, length);
        body.skipInt32();
        int slots = body.readInt32();
        int count = body.readInt32();
        if (body.ReadList(count, SkillReader.ReadOffered, lastMayBeShort: true) is not { } offers)
        {
            return count;
        }
        CSuccessionSkillWindow window = m_successionSkillWindow;
        window.init(slots);
        m_succesionSkillList = offers.Length > 0 ? offers : null;
        // The slots fill in the order of the offers, and Zip stops at the shorter side: with
        // offers 11, 12 and 13, of which 11 and 13 are inherited, the first slot gets 11 and the
        // second 13. Fields are copied, so the slot does not share the offer's record.
        foreach ((SkillDataSet inherited, SkillDataSet slot) in offers.Where(skill => isEquipSkill(skill.m_id)).Zip(window.m_equipSkill))
        {
            slot.m_id = inherited.m_id;
            slot.m_name = inherited.m_name;
            slot.m_skillInfo = inherited.m_skillInfo;
            slot.m_iconId = inherited.m_iconId;
        }
        if (window.isOpenLayer() && offers.Length == 0)
        {
            window.openErrDialog(Texts.MES_INDEX_YXMOBILE_03040);
        }
        else if (window.isOpenLayer())
        {
            window.changeDispMode(listMode);
        }
        return count;
    }

    /// <summary>The skills that are inherited.</summary>
    public void renewSuccessionSkillListNotifyFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        // The count is a single byte here, unlike the 32-bit counts of the other skill lists.
        m_inheritedSkillList = body.ReadList(body.readInt8(), static b => b.readInt32()) ?? m_inheritedSkillList;
    }

    public int renewClassDefaultSkillListFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        int count = body.readInt32();
        if (body.ReadList(count, static b => (DefaultId: b.readInt32(), BaseId: b.readInt32())) is { } pairs)
        {
            m_classDefaultSkillList = [];
            foreach ((int defaultId, int baseId) in pairs)
            {
                // The message sends the default id first, but the lookup goes by base id. After
                // the pair (205, 200), getClassDefaultSkillId answers 205 for a skill whose base
                // is 200. A repeated base keeps its last pair.
                m_classDefaultSkillList[baseId] = defaultId;
            }
        }
        return count;
    }

    public void recvSkillGroupFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        // An empty message has no count to read and is taken as zero groups.
        if (body.ReadList(length > 0 ? body.readInt16() : 0, ReadSkillGroup) is { } groups)
        {
            m_skillGroupDataList.clear();
            Array.ForEach(groups, m_skillGroupDataList.addData);
        }
    }

    /// <summary>
    /// Only the arrival of the message matters; its bytes are not read.
    /// </summary>
    public void recvAutoSkillResultFromByte(byte[] bytes, int length) => m_autoSkill.noticeAutoSkillResult();

    private void AddSkills(SkillDataSet[] skills)
    {
        foreach (SkillDataSet skill in skills)
        {
            // The indexer replaces a skill with the same id, where Add would throw. Within one
            // message the last entry wins.
            m_skillListAll[skill.m_id] = skill;
        }
    }

    /// <summary>
    /// Call it only after m_skillListAll and m_skillListView are set.
    /// </summary>
    private void ShowNewSkills()
    {
        MainGame.buildGestureMenu();
        m_MainUI.m_shortcutManager2.loadShortcutOne();
        m_skillWindow.ShowNewSkills();
    }

    private static SkillStatusSet ReadRecastLine(BinaryAdapter body)
    {
        // The arguments are read in the order written, which is the order of the message. The
        // constructor also notes the current time, from which getUpdateTime counts down.
        var line = new SkillStatusSet(
            lineId: body.readInt32(),
            downTime: body.readInt32(),
            baseTime: body.readInt32());
        // Each entry has 8 more bytes, which must be passed over or the next line would start
        // inside them.
        body.skipData(2 * sizeof(int));
        return line;
    }

    /// <summary>
    /// The initialisers run from top to bottom and follow the message, so their order must not
    /// change.
    /// </summary>
    private static SkillGroupDataList.SkillGroupData ReadSkillGroup(BinaryAdapter body) => new()
    {
        m_id = body.readInt32(),
        m_name = body.readString8S(),
        m_type = body.readInt32(),
        m_coverCountMax = body.readInt8(),
    };
}

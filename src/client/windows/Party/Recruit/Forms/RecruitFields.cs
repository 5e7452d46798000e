/*
 * Keeps a set of form fields and the record they edit in step. A choice or a submitted level is
 * written to the record, then the fields are shown again from it, so the record is the single
 * source of what is on screen. Show also corrects the record: it replaces ids and raises levels to
 * suit the server's goals. The goals may arrive late, so the owner must call Proceed in each frame
 * and can ask HasTarget whether the form is usable.
 */
using static orvParty.PartyRecruitManager;
using static orvParty.PartyRecruitManager.RecruitType;

namespace yxMobile;

/// <summary>The fields that the form of a recruitment and that of a search share: kind, goal, levels and conditions.</summary>
internal sealed class RecruitFields
{
    private const int CaptionWidth = 170, LevelWidth = 120, MostLevelDigits = 3;

    /// <summary>
    /// The order here is the order on screen, and _conditions runs parallel to it by index. Key
    /// navigation also relies on index 1, so reordering changes where "down" leads.
    /// </summary>
    private static readonly (RecruitConditionFlag Flag, string Name)[] s_conditions =
    [
        (RecruitConditionFlag.RECRUIT_CONDITION_FLAG_ANYONE_OK, "AlwaysOK"), (RecruitConditionFlag.RECRUIT_CONDITION_FLAG_FIRST_LOOK, "FirstLook"),
        (RecruitConditionFlag.RECRUIT_CONDITION_FLAG_MATTARI, "Mattari"), (RecruitConditionFlag.RECRUIT_CONDITION_FLAG_EARNEST, "Earnest"),
    ];

    private readonly RecruitConditions _record;
    private readonly bool _offersAny;

    /// <summary>The range of levels always contains it. Null when it does not matter.</summary>
    private readonly int? _ownLevel;

    private readonly Flow _purposeLine, _levels;
    private readonly ZQUIPopupList m_pplistPurpose, m_pplistMap;
    private readonly Label m_labelPurpose, m_labelMap, _noLevels;
    private readonly TextInput m_inputLvMin, m_inputLvMax;
    private readonly Toggle[] _conditions;

    /// <summary>The lists are being filled: their changes are not the player's.</summary>
    private bool _fills;
    /// <summary>
    /// Set once Show has run with the server's data; until then Proceed keeps looking.
    /// </summary>
    private bool _isFilled;

    /// <summary>
    /// Works on the caller's own record and ends with Show, so ids, names and levels in it may
    /// already have changed when the constructor returns.
    /// </summary>
    public RecruitFields(Flow parent, RecruitConditions record, bool offersAny, int? ownLevel)
    {
        (_record, _offersAny, _ownLevel) = (record, offersAny, ownLevel);
        TypeLine = Line(parent, "Type", Texts.RECRUIT_KIND);
        m_pplistType = List(TypeLine, "List", OnChangeType);
        _purposeLine = Line(parent, "Purpose", Texts.RECRUIT_PURPOSE);
        m_pplistPurpose = List(_purposeLine, "List", OnChangePurpose);
        m_labelPurpose = _purposeLine.Text("Text").Grow();
        Flow map = Line(parent, "Map", Texts.RECRUIT_PLACE);
        m_pplistMap = List(map, "List", OnChangeMap);
        m_labelMap = map.Text("Text").Grow();
        Flow line = Line(parent, "Levels", Texts.RECRUIT_LEVEL);
        _levels = line.Row("Range");
        m_inputLvMin = Level("LvMin", OnSubmitLvMin);
        _levels.Text("To", "～");
        m_inputLvMax = Level("LvMax", OnSubmitLvMax);
        _noLevels = line.Text("Any", "--");
        line.Space();
        Flow conditions = parent.Grid(4, "Conditions", Sizes.Small);
        conditions.Gap = new(Sizes.Wide, Sizes.Small);
        _conditions = Array.ConvertAll(s_conditions, condition => Condition(conditions, condition.Flag, condition.Name));
        m_inputLvMax.Node.Get<ZQUIKeyNavigation>()!.onDown = _conditions[1].Node; // what stands right below it is further down
        Show();
    }

    /// <summary>The form may put something in the way of its list.</summary>
    public Flow TypeLine { get; }

    public ZQUIPopupList m_pplistType { get; }

    /// <summary>There is something to choose for this kind.</summary>
    /// <remarks>False while the server has not told the goals.</remarks>
    public bool HasTarget => Data is { } data && _record.m_recruitType switch
    {
        RECRUIT_TYPE_QUEST => data.m_conditionQuestInfoList.Length > 0,
        RECRUIT_TYPE_TOWER => data.m_conditionTowerInfoList.Length > 0,
        _ => true,
    };

    private static PartyRecruitManager? Recruits => Game.m_partyRecruitManager;

    private static ConditionData? Data => Recruits?.m_conditionData;

    public static Flow Line(Flow parent, string name, string caption)
    {
        Flow line = parent.Row(name).High(Sizes.Field);
        line.Text("Caption", caption, tone: Tone.Second).Wide(CaptionWidth);
        return line;
    }

    /// <summary>Call in each frame: the goals may come after the form has opened.</summary>
    public void Proceed()
    {
        // Without the flag the form would be refilled in each frame, and a level being typed would
        // be overwritten.
        if (!_isFilled && Data is not null)
        {
            Show();
        }
    }

    /// <summary>Fills all fields from the record, and keeps the record within what can be chosen.</summary>
    private void Show()
    {
        _isFilled = Data is not null;
        if (Data is not { } data)
        {
            // Without goals the purpose, place and level range are hidden, and the record stays
            // untouched until the data comes.
            _purposeLine.SetShown(false);
            _levels.SetShown(false);
            m_labelMap.Node.Parent!.Active = false;
            return;
        }
        // Filling a list sets its value, which can raise OnChange; Choose would then write to the
        // record and call Show again from within itself. The flag holds that off until the end of
        // this method.
        _fills = true;
        Fill(m_pplistType, (_offersAny ? [RECRUIT_TYPE_NONE] : Array.Empty<RecruitType>()).Concat([RECRUIT_TYPE_ZONE, RECRUIT_TYPE_QUEST, RECRUIT_TYPE_TOWER])
            .Select(static type => (getTypeLabel(type), (int)type)), (int)_record.m_recruitType);
        // RECRUIT_TYPE_NONE has no case: ids and levels in the record stay as they were.
        switch (_record.m_recruitType)
        {
            case RECRUIT_TYPE_ZONE:
                ShowZones(data);
                break;
            case RECRUIT_TYPE_QUEST:
                ShowQuests(data);
                break;
            case RECRUIT_TYPE_TOWER:
                ShowTowers(data);
                break;
        }
        bool any = _record.m_recruitType == RECRUIT_TYPE_NONE, zone = _record.m_recruitType == RECRUIT_TYPE_ZONE;
        _purposeLine.SetShown(!any && !zone);
        // A quest search with no quests shows the label with the "empty" text instead of the list,
        // hides the place line, and puts "--" where the levels were.
        m_pplistPurpose.SetShown(HasTarget);
        m_labelPurpose.SetShown(!HasTarget);
        m_pplistMap.SetShown(zone && data.m_conditionZoneInfoList.Length > 0);
        m_labelMap.SetShown(!zone);
        m_labelMap.Node.Parent!.Active = !any && HasTarget;
        _levels.SetShown(!any && HasTarget);
        _noLevels.SetShown(any || !HasTarget);
        // This must follow the switch above, which may have moved the levels.
        ShowLevels();
        for (int i = 0; i < s_conditions.Length; i++)
        {
            _conditions[i].Value = _record.IsConditionFlag(s_conditions[i].Flag);
        }
        _fills = false;
    }

    private void ShowZones(ConditionData data)
    {
        _record.m_zoneId = data.findZoneId(_record.m_zoneId);
        // Zones set no lowest level of their own, so the limit is 1 and the chosen range is kept,
        // apart from making room for the player's own level.
        _record.m_lvLimitMin = 1;
        KeepOwnLevel();
        // An id that is not found falls back to the first zone. If there are no zones, the record
        // keeps the id it has.
        if ((Recruits!.getConditionZoneInfo(_record.m_zoneId) ?? data.m_conditionZoneInfoList.FirstOrDefault()) is { } zone)
        {
            (_record.m_zoneId, _record.m_zoneName) = (zone.m_zoneId, zone.m_zoneName);
        }
        Fill(m_pplistMap, data.m_conditionZoneInfoList.Select(static one => (one.m_zoneName, one.m_zoneId)), _record.m_zoneId);
    }

    private void ShowQuests(ConditionData data)
    {
        _record.m_questId = data.findQuestId(_record.m_questId);
        ConditionQuestInfo[] quests = data.m_conditionQuestInfoList;
        // The quest is looked up by id, else the first one is taken and written back to the
        // record. With no quests only the labels change, and the levels are left alone.
        if ((Recruits!.getConditionQuestInfo(_record.m_questId) ?? quests.FirstOrDefault()) is not { } quest)
        {
            (m_labelPurpose.Text, m_labelMap.Text) = (Texts.MES_INDEX_PT_RECRUIT_EMPTY_QUEST_LIST, "");
            return;
        }
        (_record.m_questId, _record.m_questName, m_labelMap.Text) = (quest.m_questId, quest.m_questName, quest.m_zoneName);
        LimitLevels(quest.m_lvMin);
        Fill(m_pplistPurpose, quests.Select(static one => (one.m_questName, one.m_questId)), quest.m_questId);
    }

    private void ShowTowers(ConditionData data)
    {
        _record.m_towerId = data.findTowerId(_record.m_towerId);
        ConditionTowerInfo[] towers = data.m_conditionTowerInfoList;
        if ((Recruits!.getConditionTowerInfo(_record.m_towerId) ?? towers.FirstOrDefault()) is not { } tower)
        {
            (m_labelPurpose.Text, m_labelMap.Text) = (Texts.MES_INDEX_PT_RECRUIT_EMPTY_TOWER_LIST, "");
            return;
        }
        (_record.m_towerId, _record.m_towerName, m_labelMap.Text) = (tower.m_towerId, tower.m_name, tower.m_name);
        // A tower with a lowest level of 0 counts as 1.
        LimitLevels(Math.Max(tower.m_minLevel, 1));
        Fill(m_pplistPurpose, towers.Select(static one => (one.m_name, one.m_towerId)), tower.m_towerId);
    }

    /// <summary>
    /// Raises both ends to the goal's lowest level, then makes room for the player's own. With
    /// least 30, a range of 10 to 20 becomes 30 to 30; an own level of 25 then makes it 25 to 30,
    /// while the limit for typed levels stays 30.
    /// </summary>
    private void LimitLevels(int least)
    {
        _record.m_lvLimitMin = least;
        _record.m_lvFilterMin = Math.Max(_record.m_lvFilterMin, least);
        _record.m_lvFilterMax = Math.Max(_record.m_lvFilterMax, least);
        KeepOwnLevel();
    }

    private void KeepOwnLevel()
    {
        if (_ownLevel is { } own)
        {
            _record.m_lvFilterMin = Math.Min(_record.m_lvFilterMin, own);
            _record.m_lvFilterMax = Math.Max(_record.m_lvFilterMax, own);
        }
    }

    private void OnChangeType() => Choose(m_pplistType, type => _record.m_recruitType = (RecruitType)type);

    /// <summary>
    /// One list serves quests and towers, so the kind decides which id is written; the other id is
    /// kept for a change back.
    /// </summary>
    private void OnChangePurpose() => Choose(m_pplistPurpose, id =>
        (_record.m_questId, _record.m_towerId) = _record.m_recruitType == RECRUIT_TYPE_QUEST ? (id, _record.m_towerId) : (_record.m_questId, id));

    private void OnChangeMap() => Choose(m_pplistMap, id => _record.m_zoneId = id);

    /// <summary>
    /// Everything is shown again after a choice, because a new kind or goal also changes the place,
    /// the level limits and which lines are visible. A list with no number as its data is ignored.
    /// </summary>
    private void Choose(ZQUIPopupList list, Action<int> take)
    {
        if (!_fills && list.data is int chosen)
        {
            take(chosen);
            Show();
        }
    }

    private void OnSubmitLvMin()
    {
        if (ReadLevel(m_inputLvMin) is { } level)
        {
            // The lower end cannot pass the player's own level: with own level 40, typing 50 gives
            // 40. Without one, typing 50 into 10 to 30 pushes the upper end along and gives 50 to
            // 50.
            _record.m_lvFilterMin = Math.Min(level, _ownLevel ?? level);
            _record.m_lvFilterMax = Math.Max(_record.m_lvFilterMax, _record.m_lvFilterMin);
        }
        // Also runs when nothing could be read, which puts the old level back into the field.
        ShowLevels();
    }

    private void OnSubmitLvMax()
    {
        // ReadLevel has already brought the number into range: with a limit of 30, a typed 5
        // arrives here as 30, and the highest level of a character is the upper bound.
        if (ReadLevel(m_inputLvMax) is { } level)
        {
            // The mirror of the lower end: with own level 40, typing 30 gives 40, and a lower end
            // above the result is pulled down to it.
            _record.m_lvFilterMax = Math.Max(level, _ownLevel ?? level);
            _record.m_lvFilterMin = Math.Min(_record.m_lvFilterMin, _record.m_lvFilterMax);
        }
        ShowLevels();
    }

    /// <returns>Null when it is no number.</returns>
    private int? ReadLevel(TextInput input) => !int.TryParse(input.Value, out int level) ? null
        : level < _record.m_lvLimitMin ? _record.m_lvLimitMin : Math.Min(level, GameDataSet.CharacterLevelDefineMax);

    private void ShowLevels()
    {
        m_inputLvMin.Set($"{_record.m_lvFilterMin}", notify: false);
        m_inputLvMax.Set($"{_record.m_lvFilterMax}", notify: false);
    }

    /// <summary>The list knows its items by their texts, so the second of two equal names gets a number.</summary>
    private static void Fill(ZQUIPopupList list, IEnumerable<(string Text, int Id)> items, int chosen)
    {
        list.Clear();
        foreach ((string name, int id) in items)
        {
            string text = name;
            // Three items named "A" become "A", "A (2)" and "A (3)". The id goes in with each
            // text, so a choice still leads to the right item.
            for (int number = 2; list.Items.Contains(text); number++)
            {
                text = $"{name} ({number})";
            }
            list.AddItem(text, id);
            // If no item has the chosen id, the list's value is not set here.
            if (id == chosen)
            {
                list.value = text;
            }
        }
    }

    private static ZQUIPopupList List(Flow line, string name, Action changed)
    {
        ZQUIPopupList list = line.DropDown(name, [], "").Grow();
        list.OnChange.Add(changed);
        return list;
    }

    /// <summary>
    /// Needs _levels to exist already, as the field is placed inside that row.
    /// </summary>
    private TextInput Level(string name, Action submitted)
    {
        TextInput input = _levels.Row($"{name}Room").Wide(LevelWidth).TextField(name, "", MostLevelDigits);
        // Anything but a plain digit is turned into '\0' and so refused. With at most three digits
        // the number cannot overflow, which leaves an empty field as the case ReadLevel answers
        // with null.
        input.Accept = static (_, _, letter) => char.IsAsciiDigit(letter) ? letter : '\0';
        input.SubmitOnLeave = true;
        input.OnSubmit.Add(() =>
        {
            submitted();
            input.IsSelected = false;
        });
        // A cancel restores both level fields from the record, not just this one.
        input.OnCancel.Add(ShowLevels);
        return input;
    }

    private Toggle Condition(Flow parent, RecruitConditionFlag flag, string name)
    {
        Toggle box = parent.Switch(name);
        // The helper returns a list of captions for a set of flags; with a single flag the first
        // entry is the one for this box.
        parent.Text($"{name}Caption", LabelHelper.makeConditionList(flag)[0]);
        box.OnChange.Add(() => _record.SetConditionFlag(flag, box.Value));
        return box;
    }
}

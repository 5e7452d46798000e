/*
 * Copies the party's state into m_drawData, draws up to three gauges from it and answers taps on
 * them. collectDrawData has to run before DrawParty, which shows what it gathered, and the tap
 * actions read the same data later. Beside it, m_assistData holds reports of whom a member fights:
 * setAssistData writes them, and updateAssistData drops them once they are old or no longer hold.
 * Such a report, or the player's choice of that member as target, decides whether a gauge offers
 * its assist button and what a tap on it does.
 */
namespace gameMainParts;

/// <summary>The party's gauges, and helping a member against its target.</summary>
public sealed partial class CMainUI
{
    private const int Player = GameDataSet.OBJECT_GROUP_PC, AssistMilliseconds = 30_000;

    /// <summary>
    /// One entry for each member that can be shown. A default entry has member id 0 and is free.
    /// </summary>
    private readonly AssistData[] m_assistData = new AssistData[DrawData.m_ptyMemberMax];

    /// <summary>The main screen whose gauges call this controller.</summary>
    private MainScreen? _boundScreen;

    /// <summary>
    /// Empty without a main screen, so loops over it simply do not run.
    /// </summary>
    private static ReadOnlySpan<MainScreenPartyStatus> Gauges => MainScreen.Instance?.partyStatus;

    /// <summary>The server tells whom a member fights.</summary>
    public void setAssistData(int memberId, int targetGroupId, int targetId)
    {
        // Clears outdated entries first, so that their places can be used for this report.
        updateAssistData();
        // A member's own entry is written over, so nobody holds two. Otherwise the first free one
        // is taken, and with none free the report is dropped.
        int entry = AssistEntry(memberId) is >= 0 and int own ? own : AssistEntry(memberId: 0);
        if (entry < 0)
        {
            return;
        }
        m_assistData[entry] = new(memberId, targetGroupId, targetId, JavaSystem.currentTimeMillisStatic());
        // A member in view gets the target as well, since updateAssistData drops an entry that
        // differs from the target of the member's object.
        if (Objects.getChara(Player, memberId) is { } member)
        {
            (member.m_targetGroupId, member.m_targetCharacterId) = (targetGroupId, targetId);
        }
    }

    private static void HideGauges(int from)
    {
        for (int i = from; i < Gauges.Length; i++)
        {
            Gauges[i].active = false;
        }
    }

    /// <summary>
    /// A member who is not in view still gets a full gauge from the party data, but with target 0
    /// and never in range as a sub-target. A position of 0 in both X and Z counts as not in the
    /// zone.
    /// </summary>
    private static DrawData.PartyData Describe(GameDataSet game, PlayerDataSet member)
    {
        int id = member.GetCharacterID();
        DrawObjectManagerObject? inView = Objects.getChara(Player, id);
        bool matches = game.isOpenSubTargetWindow() && game.isSubTargetMatchWithRange(Player, id);
        return new()
        {
            m_characterId = id,
            m_name = NameLabel.OrViewId(member.GetName(), member.GetPlatformViewId()),
            m_lv = member.GetLevel(),
            m_jobClass = member.GetClassID(),
            m_hp = member.m_nHP,
            m_hpMax = member.GetMaxHP(),
            m_mp = member.m_nMana,
            m_mpMax = member.GetMaxMana(),
            m_isLeader = id == game.m_partyLeaderId,
            m_inZone = member.GetPosX() != 0 || member.GetPosZ() != 0,
            m_isLinkDead = member.isLinkDead,
            m_isSubTargetMatch = matches,
            m_isSubTarget = matches && (game.m_subTargetGroup, game.m_subTargetId) == (Player, id),
            m_subTgtInRange = matches && inView is not null && game.checkSubTargetInRange(inView),
            m_targetGroupId = inView?.getTargetGroupId() ?? 0,
            m_targetCharacterId = inView?.getTargetCharacterId() ?? 0,
            m_refTargetNum = member.getRefTargetNum(),
            m_outOfRewardRange = member.GetOutOfRewardRange(),
        };
    }

    private void collectDrawData()
    {
        (GameDataSet game, DrawData data) = (Game, m_drawData);
        // Needed before the rest: the member count is used as the next index, and m_ptyIsTarget is
        // only ever added to.
        data.clear();
        // Both calls below fill this one buffer, so the first pair has to be copied out before the
        // second call.
        Span<int> pair = stackalloc int[2];
        game.m_myStatus.GetExp(pair);
        (data.m_myExp, data.m_myExpMax) = (pair[0], pair[1]);
        game.m_myStatus.GetSkillExp(pair);
        (data.m_mySkillExp, data.m_mySkillExpMax) = (pair[0], pair[1]);

        data.m_tgtEnable = game.isTargetUserSelectTarget();
        // The target must be known before the members are gathered, because IsChosenTarget
        // compares them with these fields.
        if (data.m_tgtEnable)
        {
            (data.m_tgtGroupId, data.m_tgtCharacterId) = (game.m_nowTargetGroup, game.m_nowTargetId);
        }
        game.setTargetClearMode(data.m_tgtEnable && !game.isBattleMode());
        data.m_subTgtEnable = game.m_subTargetGroup != 0;

        data.m_ptyEnable = game.partyMemberIdListNum > 0 && game.m_partyMemberInfo is not null;
        if (!data.m_ptyEnable)
        {
            return;
        }
        data.m_ptyLeaderMe = game.m_partyLeaderId != 0 && game.m_partyLeaderId == game.m_myCharacterId;
        foreach (PlayerDataSet member in game.m_partyMemberInfo!)
        {
            // The own character is skipped and the first three others are kept, so a party of four
            // fills all the places.
            if (member.GetCharacterID() != game.m_myCharacterId && data.m_ptyMemberNum < DrawData.m_ptyMemberMax)
            {
                data.m_ptyData[data.m_ptyMemberNum++] = Describe(game, member);
                data.m_ptyIsTarget |= IsChosenTarget(member.GetCharacterID());
            }
        }
    }

    /// <summary>
    /// The group is compared too, because a character of another group may have the same id.
    /// </summary>
    private bool IsChosenTarget(int memberId) => m_drawData.m_tgtEnable && (m_drawData.m_tgtGroupId, m_drawData.m_tgtCharacterId) == (Player, memberId);

    private void DrawParty()
    {
        if (MainScreen.Instance is not { } screen)
        {
            return;
        }
        // A new screen brings new gauges without actions, so they are bound once for each screen.
        if (_boundScreen != screen)
        {
            BindGauges(screen);
        }
        for (int i = 0; i < m_drawData.m_ptyMemberNum; i++)
        {
            DrawGauge(Gauges[i], m_drawData.m_ptyData[i]);
        }
        // The widget is placed by the last gauge in use: index 2 for three members. Without
        // members the index is held at 0 instead of -1.
        screen.UpdatePartyStatusWidget(Gauges[Math.Max(m_drawData.m_ptyMemberNum - 1, 0)].Node);
        HideGauges(from: m_drawData.m_ptyMemberNum);
    }

    private void BindGauges(MainScreen screen)
    {
        _boundScreen = screen;
        foreach ((int index, MainScreenPartyStatus gauge) in screen.partyStatus.Index())
        {
            // The action looks up the data when it is tapped, not when it is bound, so it applies
            // to whoever the gauge shows by then.
            gauge.SetPartyMemeberSelectedAction(() => OnTapGauge(m_drawData.m_ptyData[index]));
            gauge.SetAssistButtonAction(() => OnTapAssist(m_drawData.m_ptyData[index].m_characterId));
        }
    }

    private void DrawGauge(MainScreenPartyStatus gauge, in DrawData.PartyData member)
    {
        gauge.CharacterID = member.m_characterId;
        gauge.Alpha = member.m_outOfRewardRange == 1 || member.m_isLinkDead ? Tones.Pale : 1;
        gauge.DisplayName = member.m_name;
        gauge.Level = member.m_lv;
        gauge.RefTargetNum = member.m_refTargetNum;
        // The button appears in two cases: the member is the chosen target and there is no
        // sub-target, or the member fights the target that was reported.
        gauge.SetAssistButton(IsChosenTarget(member.m_characterId) && !m_drawData.m_subTgtEnable || FightsReportedTarget(member));
        gauge.SetLeaderMark(member.m_isLeader);
        gauge.SetJobMark(member.m_jobClass);
        gauge.SetFlashFrame(member.m_isSubTargetMatch && member.m_inZone);
        gauge.UpdateHpBar(member.m_hp, member.m_hpMax);
        gauge.UpdateMpBar(member.m_mp, member.m_mpMax);
        gauge.active = true;
        if (member.m_isSubTarget)
        {
            gauge.SetSubTargetFocus();
        }
    }

    /// <summary>
    /// The report must match the target gathered for this draw, and that target must be in view. A
    /// member out of view has target 0, so a report of a real target does not match.
    /// </summary>
    private bool FightsReportedTarget(in DrawData.PartyData member) => AssistEntry(member.m_characterId) is >= 0 and int entry
        && (m_assistData[entry].m_targetGroupId, m_assistData[entry].m_targetId) == (member.m_targetGroupId, member.m_targetCharacterId)
        && Objects.getChara(member.m_targetGroupId, member.m_targetCharacterId) is not null;

    /// <summary>
    /// With 0 it finds the first free entry. The result is -1 when there is none, so callers test
    /// it before they index.
    /// </summary>
    private int AssistEntry(int memberId)
    {
        for (int i = 0; i < m_assistData.Length; i++)
        {
            if (m_assistData[i].m_memberId == memberId)
            {
                return i;
            }
        }
        return -1;
    }

    private void updateAssistData()
    {
        // By reference, so that the assignment below changes the array and not a copy.
        foreach (ref AssistData entry in m_assistData.AsSpan())
        {
            // An entry holds while the member is in the party, the report is under 30 seconds old
            // and a member in view still has that target. One out of view cannot be compared and
            // keeps the entry until the time is up.
            bool holds = Game.isPartyMember(entry.m_memberId)
                && JavaSystem.currentTimeMillisStatic() - entry.m_startTime < AssistMilliseconds
                && (Objects.getChara(Player, entry.m_memberId) is not { } member
                    || (member.getTargetGroupId(), member.getTargetCharacterId()) == (entry.m_targetGroupId, entry.m_targetId));
            entry = holds ? entry : default;
        }
    }

    private static void OnTapGauge(DrawData.PartyData member)
    {
        GameMenu.characterController_touchEventclear();
        // Without the sub-target window a tap selects the member, though not in battle. With it, a
        // member in range becomes the sub-target, one in the zone but too far away brings a
        // notice, and for others nothing happens.
        if (!Game.isOpenSubTargetWindow())
        {
            if (IsFieldFree && !Game.isBattleMode())
            {
                Objects.setSelect(Player, member.m_characterId, userSelect: true);
            }
        }
        else if (Game.isSubTargetGroupPlayer() && member.m_subTgtInRange)
        {
            Game.setSubTargetPartyGaugeTouch(member.m_characterId);
        }
        else if (Game.isSubTargetGroupPlayer() && member.m_inZone)
        {
            SimplePopInfo.TellOutOfRange();
        }
    }

    private void OnTapAssist(int memberId)
    {
        GameMenu.characterController_touchEventclear();
        if (Game.isOpenSubTargetWindow() || !IsFieldFree)
        {
            return;
        }
        bool isChosen = m_drawData.m_ptyIsTarget && IsChosenTarget(memberId) && !m_drawData.m_subTgtEnable;
        int entry = AssistEntry(memberId);
        // After this a member who is not the chosen target has a valid entry, which the index
        // below relies on.
        if (!isChosen && entry < 0)
        {
            return;
        }
        // A reported target in view is selected directly. If it is not in view, or the member is
        // the chosen target, the server is asked to assist instead.
        if (!isChosen && m_assistData[entry] is var reported && Objects.getChara(reported.m_targetGroupId, reported.m_targetId) is not null)
        {
            Objects.setSelect(reported.m_targetGroupId, reported.m_targetId, userSelect: true);
        }
        else
        {
            Requests.clientAssistTarget(Game.m_myPos, Player, memberId, isAssistAttack: false);
        }
    }

    /// <param name="m_memberId">0 for a free entry.</param>
    /// <param name="m_startTime">When it was reported, in milliseconds of the clock.</param>
    private readonly record struct AssistData(int m_memberId, int m_targetGroupId, int m_targetId, long m_startTime);
}

namespace gameMainParts;

/// <summary>Steps through the characters in view, by distance or by their place on the screen.</summary>
/// <remarks>A <c>dir</c> above 0 steps forward, below 0 backward; both ends wrap around.</remarks>
public sealed partial class TargetSelect
{
    /// <summary>In a fight, only as far as it can go on: a step to somebody farther away would end it, while the near opponent strikes on.</summary>
    private static float StepRange => Game.isBattleMode() ? BATTLE_TARGET_RELEASE_RANGE : NEXT_TARGET_LIMIT_RANGE;

    [Spare]
    public void selectMonster(int dir) => Step(Monsters, dir, Living, byView: false, Texts.MES_INDEX_SP_31402);

    public void selectMonsterByView(int dir) => Step(Monsters, dir, Living, byView: true, Texts.MES_INDEX_SP_31402);

    [Spare]
    public void selectMonsterAndNpc(int dir) => Step(Monsters | Npcs, dir, Living, byView: false, Texts.MES_INDEX_SP_31403);

    [Spare]
    public void selectNpc(int dir) => Step(Npcs, dir, Living, byView: false, Texts.MES_INDEX_SP_31407);

    public void selectNpcByView(int dir) => Step(Npcs, dir, Living, byView: true, Texts.MES_INDEX_SP_31407);

    [Spare]
    public void selectPlayer(int dir) => Step(Players, dir, LivingOrDead, byView: false, Texts.MES_INDEX_SP_31404);

    public void selectPlayerByView(int dir) => Step(Players, dir, LivingOrDead, byView: true, Texts.MES_INDEX_SP_31404);

    public bool selectMonsterCheck() => selectCheck(Monsters, dir: 1, Living);

    [Spare]
    public bool selectMonsterAndNpcCheck() => selectCheck(Monsters | Npcs, dir: 1, Living);

    public bool selectNpcCheck() => selectCheck(Npcs, dir: 1, Living);

    public bool selectPlayerCheck(int checkAlive) => selectCheck(Players, dir: 1, checkAlive);

    /// <summary>Whether a step would find anybody. It selects nothing and allocates nothing, so a button can ask in every frame.</summary>
    public bool selectCheck(int groupViewId, int dir, int checkAlive) =>
        AutomaticTargetIn(groupViewId) is not null
            || (Query(groupViewId, checkAlive, StepRange, checkNoTouch: true) && ms_qdata.Count > 0);

    /// <summary>The first step confirms an automatic target of the asked kind.</summary>
    public void changeNextSelect(int groupViewId, int dir, int checkAlive) => Choose(AutomaticTargetIn(groupViewId) is { } automatic
        ? new(automatic)
        : selectNextTarget(groupViewId, addMine: false, checkAlive, Objects.getSelectGroupId(), Objects.getSelectCharacterId(), dir, null,
            StepRange, checkNoTouch: true));

    /// <summary>An automatic target is no starting point.</summary>
    public void changeNextSelectByView(int groupViewId, int dir, int checkAlive)
    {
        (int groupId, int characterId) = Objects.isUserSelect() ? (Objects.getSelectGroupId(), Objects.getSelectCharacterId()) : (0, 0);
        Choose(selectNextTargetByView(groupViewId, addMine: false, checkAlive, groupId, characterId, dir, null, StepRange,
            checkNoTouch: true));
    }

    /// <param name="addMine">The own character comes first, if players are asked for.</param>
    /// <param name="resultCandidateNum">Its first element gets the number of candidates.</param>
    /// <returns>The neighbour of the given character by distance; the first candidate when that is none of them; null without candidates.</returns>
    public SelectObject? selectNextTarget(
        int groupViewId, bool addMine, int checkAlive, int nowGroupId, int nowCharacterId, int dir, int[]? resultCandidateNum,
            float limitRange, bool checkNoTouch)
    {
        List<SelectObject> list = Candidates(groupViewId, addMine, checkAlive, limitRange, checkNoTouch, byView: false);
        resultCandidateNum?[0] = list.Count;
        int now = list.FindIndex(one => one.m_groupId == nowGroupId && one.m_characterId == nowCharacterId);
        return list.Count == 0 ? null : list[now < 0 ? 0 : StepIndex(now, Math.Sign(dir), list.Count)];
    }

    /// <summary>The same from the middle of the screen to the right, then from the left edge back to the middle.</summary>
    public SelectObject? selectNextTargetByView(
        int groupViewId, bool addMine, int checkAlive, int nowGroupId, int nowCharacterId, int dir, int[]? resultCandidateNum,
            float limitRange, bool checkNoTouch)
    {
        List<SelectObject> list = Candidates(groupViewId, addMine, checkAlive, limitRange, checkNoTouch, byView: true);
        resultCandidateNum?[0] = list.Count;
        int now = list.FindIndex(one => one.m_groupId == nowGroupId && one.m_characterId == nowCharacterId);
        return list.Count == 0 ? null : list[StepIndex(now, dir, list.Count)];
    }

    /// <returns>The number of candidates.</returns>
    [Spare]
    public int selectTargetMax(int groupViewId, bool addMine, int checkAlive, float limitRange) =>
        Query(groupViewId, checkAlive, limitRange, checkNoTouch: true) ? ms_qdata.Count + (addMine && (groupViewId & Players) != 0 ? 1 : 0) : 0;

    /// <param name="now">-1 enters the list at the end that the direction comes from.</param>
    private static int StepIndex(int now, int dir, int count)
    {
        int next = now < 0 ? (dir >= 0 ? 0 : -1) : now + dir;
        return next < 0 ? count - 1 : next < count ? next : 0;
    }

    private static (bool Left, int Place) ScreenOrder(Vector3D position)
    {
        int place = (int)((MainCameraUtil.WorldToScreenPointFromMainCamera(position.m_value.Mirrored()).X - Screen.Width / 2) * 100);
        return (place <= 0, place);
    }

    private static DrawObjectManagerObject? AutomaticTargetIn(int groupViewId) =>
        !Objects.isUserSelect() && (Objects.getSelectGroupId() & groupViewId) != 0 ? Objects.getSelect() : null;

    private static List<SelectObject> Candidates(int groupViewId, bool addMine, int checkAlive, float range, bool checkNoTouch, bool byView)
    {
        Query(groupViewId, checkAlive, range, checkNoTouch);
        IEnumerable<DrawObjectManagerObject> found = ms_qdata.Select(static record => (DrawObjectManagerObject)record.m_param!);
        List<SelectObject> list = addMine && (groupViewId & Players) != 0 ? [new(Game)] : [];
        list.AddRange((byView ? found.OrderBy(static one => ScreenOrder(one.m_nowPos)) : found).Select(static one => new SelectObject(one)));
        return list;
    }

    private void Step(int groupViewId, int dir, int checkAlive, bool byView, string nobodyText)
    {
        if (byView)
        {
            changeNextSelectByView(groupViewId, dir, checkAlive);
        }
        else
        {
            changeNextSelect(groupViewId, dir, checkAlive);
        }
        TellWhenNothingSelected(nobodyText);
    }
}

/*
 * Keeps one list of positions each for players, monsters and NPCs, and moves them smoothly between
 * reports. renewCharaPosList parses a report, sorts its entries by group and replaces the lists
 * concerned. Characters already known keep their object and current position and get a new goal
 * and speed. proceed then moves each of them on by the frame time, and deadChara marks one as dead
 * until a report brings new flags.
 */
namespace yxMobile;

/// <summary>Where the characters of the zone are, also those too far away to be drawn. The mini map marks them.</summary>
public sealed class CharaPosManager
{
    public const int CHARAPOS_LIST_IDX_PC = 0, CHARAPOS_LIST_IDX_MONSTER = 1, CHARAPOS_LIST_IDX_NPC = 2, CHARAPOS_LIST_IDX_MAX = 3;

    /// <summary>In the flags of a character.</summary>
    public const int DeadFlag = 0x10000000;

    private const int KindMonsters = 1, KindNpcs = 2, KindPlayers = 3;

    /// <summary>
    /// The order must match the CHARAPOS_LIST_IDX constants, which index it.
    /// </summary>
    private readonly CharaPosList[] m_charaPosList = [new(), new(), new()];

    /// <returns>Null before the first report of that list.</returns>
    public CharaPosData[]? getCharaPosList(int idx) => idx is >= 0 and < CHARAPOS_LIST_IDX_MAX ? m_charaPosList[idx].m_nowList : null;

    /// <summary>A report replaces the lists that it names. One that is cut short changes nothing.</summary>
    public void renewCharaPosList(byte[] bytes, int byteLength)
    {
        var body = new BinaryAdapter(bytes, 0, byteLength);
        int kind = body.readInt32();
        // Milliseconds become whole seconds, and at least 1, since Head divides by it: 2500 gives
        // 2, and 400 gives 1 instead of 0.
        int seconds = Math.Max(body.readInt32() / 1000, 1);
        // The entries are all read before any list is touched, so a bad report leaves the old
        // positions in place.
        if (body.ReadList(body.readInt32(), ReadEntry) is not { } entries || body.IsCut)
        {
            return;
        }
        ReadOnlySpan<int> named = kind switch
        {
            KindMonsters => [CHARAPOS_LIST_IDX_MONSTER],
            KindNpcs => [CHARAPOS_LIST_IDX_NPC],
            KindPlayers => [CHARAPOS_LIST_IDX_PC],
            _ => [CHARAPOS_LIST_IDX_PC, CHARAPOS_LIST_IDX_NPC],
        };
        foreach (int index in named)
        {
            // Entries of a group that isn't named are dropped. A named list without entries
            // becomes empty, not null.
            m_charaPosList[index].Replace(entries.Where(entry => ListOf(entry.Group) == index), seconds);
        }
    }

    public void proceed(float frameTime)
    {
        foreach (CharaPosList list in m_charaPosList)
        {
            // The span of a null array is empty, so lists without a report yet are skipped.
            foreach (CharaPosData chara in list.m_nowList.AsSpan())
            {
                chara.Glide(frameTime);
            }
        }
    }

    public void deadChara(int groupId, int characterId) =>
        getCharaPosList(ListOf(groupId))?.FirstOrDefault(chara => chara.m_characterId == characterId)?.m_flags |= DeadFlag;

    public void clear()
    {
        // The ref is needed to put a new list into the array itself. Afterwards getCharaPosList
        // returns null again until the next report.
        foreach (ref CharaPosList list in m_charaPosList.AsSpan())
        {
            list = new();
        }
    }

    private static int ListOf(int group) => group switch
    {
        GameDataSet.OBJECT_GROUP_PC => CHARAPOS_LIST_IDX_PC,
        GameDataSet.OBJECT_GROUP_MONSTER => CHARAPOS_LIST_IDX_MONSTER,
        GameDataSet.OBJECT_GROUP_NPC => CHARAPOS_LIST_IDX_NPC,
        _ => -1,
    };

    /// <summary>
    /// Arguments are evaluated as written, so their order is the order of the fields in the report
    /// and mustn't change. The report carries no height, so y is 0.
    /// </summary>
    private static Entry ReadEntry(BinaryAdapter body) => new(
        Group: body.readInt8(),
        Id: body.readInt32(),
        Place: new(x: body.readInt16(), y: 0, z: body.readInt16()),
        Flags: body.readInt32());

    /// <summary>One character. Between two reports it glides to where it was reported last.</summary>
    public sealed class CharaPosData(int characterId)
    {
        private const float Negligible = 0.001f;

        public readonly int m_characterId = characterId;
        public readonly Vector3D m_goalPos = new(), m_nowPos = new();

        /// <summary>Units a second; 0 while it stands.</summary>
        public float m_speed;

        /// <summary>Bits 16 to 23 are the kind of mark; see also <see cref="DeadFlag"/>.</summary>
        public int m_flags;

        /// <summary>Seconds gathered while the step was too small.</summary>
        private float m_addFrameTime;

        internal void Head(Vector3 goal, int seconds)
        {
            // The speed is set so that the way takes as long as given: 30 units in 3 seconds make
            // 10 a second.
            m_goalPos.m_value = goal;
            (m_speed, m_addFrameTime) = (Vector3.Distance(m_nowPos.m_value, goal) / seconds, 0);
            if (m_speed <= Negligible)
            {
                Arrive();
            }
        }

        internal void Glide(float seconds)
        {
            m_addFrameTime += seconds;
            float step = m_speed * m_addFrameTime;
            // Tiny steps are saved up, not lost. At speed 0.02 and frames of 0.02 seconds the
            // steps reach 0.0004, 0.0008 and 0.0012, so the third frame moves. At speed 0 it
            // always ends here.
            if (step < Negligible)
            {
                return;
            }
            m_addFrameTime = 0;
            Vector3 way = m_goalPos.m_value - m_nowPos.m_value;
            // The last unit is jumped, so that it can't overshoot. This also keeps a way of length
            // zero from Normalize.
            if (way.Length() <= step + 1)
            {
                Arrive();
            }
            else
            {
                m_nowPos.m_value += Vector3.Normalize(way) * step;
            }
        }

        private void Arrive() => (m_nowPos.m_value, m_speed) = (m_goalPos.m_value, 0);
    }

    private sealed record Entry(int Group, int Id, Vector3 Place, int Flags);

    private sealed class CharaPosList
    {
        public CharaPosData[]? m_nowList;

        private readonly Dictionary<int, CharaPosData> m_nowMap = [];
        private int m_genId;

        public void Replace(IEnumerable<Entry> entries, int seconds)
        {
            m_genId++;
            // The new list must be built in full before the map is cleared, because Register looks
            // up the known characters there. Whoever isn't in the report drops out of both.
            m_nowList = [.. entries.Select(entry => Register(entry, seconds))];
            m_nowMap.Clear();
            Array.ForEach(m_nowList, chara => m_nowMap[chara.m_characterId] = chara);
        }

        private CharaPosData Register(Entry entry, int seconds)
        {
            // A new character starts at its reported place, so Head finds no distance and it
            // stands. A known one glides on from where it is now.
            CharaPosData chara = m_nowMap.GetValueOrDefault(entry.Id) ?? new(entry.Id) { m_nowPos = { m_value = entry.Place } };
            chara.Head(entry.Place, seconds);
            chara.m_flags = entry.Flags;
            return chara;
        }
    }
}

/*
 * Reads the server's report on one character from a binary message and turns it into lines of
 * text. Read takes the fields in the order of the message and passes the parts on to the Read
 * methods of the nested types, so the order of the statements is the format itself. Fields that
 * came later are read only if their block has data left, and get a usual value otherwise. Describe
 * then writes the stored parts and compares them with the character as the client has it.
 */
using System.Globalization;
using System.Text;

namespace yxMobile;

/// <summary>What the server tells a developer of one character. Later servers add fields at the end of each part.</summary>
public sealed class TargetReport
{
    /// <summary>Drop rates come in units of which so many are one per cent.</summary>
    private const double UnitsPerPercent = 10000000;

    private const int UsualBonusRate = 100;

    private Target _target = null!;
    /// <summary>
    /// Sent apart from the list of hates, so it may differ from the number of entries that Describe
    /// writes below it.
    /// </summary>
    private int _hateNumber;
    private HateInfo[] _hates = [];
    private ConributionInfo[] _contributions = [];
    private DpsInfo[] _damages = [];
    private long _oreRate;
    private int _bonusRate;

    private TargetReport(int group, int id) => (TargetGroupId, TargetId) = (group, id);

    public int TargetGroupId { get; }

    /// <summary>0 for no target.</summary>
    public int TargetId { get; }

    /// <returns>Null when the message is damaged.</returns>
    public static TargetReport? Read(BinaryAdapter body)
    {
        body.skipInt8();
        // Arguments are evaluated from left to right, so the group is read before the id. Changing
        // their order would exchange the two values.
        var report = new TargetReport(group: body.readInt32(), id: body.readInt32());
        report._target = Target.Read(body);
        report._hateNumber = body.readInt32();
        // The count is a single byte here, but four bytes for the other two lists. ReadBlock gives
        // each entry its own bounds, as HateInfo.Read opens no block.
        HateInfo[]? hates = body.ReadList(body.readInt8(), static body => body.ReadBlock(HateInfo.Read));
        ConributionInfo[]? contributions = body.ReadList(body.readInt32(), ConributionInfo.Read);
        BinaryAdapter.ChunkBlock drops = body.chunkBlockStart();
        report._oreRate = body.readInt64();
        // A message without this field gets 100, so the line about the rates can be written all
        // the same.
        report._bonusRate = drops.leftDataSize > 0 ? body.readInt32() : UsualBonusRate;
        drops.end();
        // A message that ends here has no damage list at all. That gives an empty list and not
        // null, which would count as damage to the message.
        DpsInfo[]? damages = body.leftSize() > 0 ? body.ReadList(body.readInt32(), static body => body.ReadBlock(DpsInfo.Read)) : [];
        // Without a target Describe writes one fixed line and uses none of the lists, so broken
        // ones do not matter then; they become empty below.
        if (report.TargetId != 0 && (hates is null || contributions is null || damages is null || body.IsCut))
        {
            return null;
        }
        (report._hates, report._contributions, report._damages) = (hates ?? [], contributions ?? [], damages ?? []);
        return report;
    }

    /// <param name="local">The same character as the client has it; null when it is not there.</param>
    public string Describe(DrawObjectManagerObject? local)
    {
        if (TargetId == 0)
        {
            return "No Target\n";
        }
        var text = new StringBuilder(512);
        // Taking a FormattableString leaves the formatting to this method. A plain string would be
        // formatted by the caller in the culture of the device, with 1.5 as "1,5" in some.
        void Line(FormattableString line) => text.Append(line.ToString(CultureInfo.InvariantCulture)).Append('\n');

        Target t = _target;
        // Whole numbers cut the share to hundredths of a per cent before the last division: 1 of 3
        // gives 3333 and then 33.33. A maximum of 0 is caught first, since dividing by it would
        // throw.
        float hpPercent = t.HpMax == 0 ? 0 : t.Hp * 10000 / t.HpMax / 100f;
        Line($"{t.Name}({TargetGroupId}:{TargetId}) Lv.{t.Level}");
        Line($"HP:{t.Hp}/{t.HpMax} {hpPercent}% MP:{t.Mp}/{t.MpMax}");
        if (t.AimId != 0)
        {
            Line($"Target:{t.AimName}({t.AimGroup}:{t.AimId})");
        }
        else
        {
            Line($"No Target Character");
        }

        // Without a local character the place and the turn are 0, and the differences below are
        // then measured from there.
        Vector3 place = local?.m_nowPos.m_value ?? default;
        int turn = (int)(local?.m_nowRotate ?? 0);
        Line($"NowPos:{Write(t.Now.Pos)}c({t.Now.C1}, {t.Now.C2}) mf:{Bit(t.Now.Mf)}");
        Line($"GoalPos:{Write(t.Goal.Pos)}c({t.Goal.C1}, {t.Goal.C2}) mf:{Bit(t.Goal.Mf)} gtf:{Bit(t.Gtf)}");
        Line($"MoveTgt:{Write(t.MoveTarget.Pos)} c({t.MoveTarget.C1}, {t.MoveTarget.C2}) mf:{Bit(t.MoveTarget.Mf)} mtf:{Bit(t.Mtf)}{(t.Use ? " use" : "")}");
        Line($"LocalPos:{Write(place)} diff:{Write(place - t.Now.Pos)}");
        // Subtracting as long keeps large values from overflowing. The remainder keeps its sign,
        // so 10 against 350 gives -340 and not 20.
        Line($"LocalRot:{turn} SvRot:{t.Rotation} diff:{((long)turn - t.Rotation) % 360}");
        // 25000000 units are written as 2.5000%.
        Line($"AveDropOreRate:{_oreRate / UnitsPerPercent:F4}% AveBonusRate:{_bonusRate}");
        Line($"HateNum:{_hateNumber} hateId:{local?.m_hateId ?? 0}");
        foreach ((int index, HateInfo hate) in _hates.Index())
        {
            Line($"{index + 1}:{hate.m_hate} {hate.m_name}({hate.m_targetGroupId}:{hate.m_targetId})");
        }

        Line($"\nDpsNum:{_damages.Length}");
        foreach ((int index, DpsInfo damage) in _damages.Index())
        {
            // At least one second, or a fight that has just begun would divide by 0: 500 damage in
            // 0 seconds is written as 500.00 and 500/1.
            int seconds = Math.Max(damage.m_elapsedTime, 1);
            string className = GameDataSet.getClassName(damage.m_classId, false);
            Line($"{index + 1}: {(double)damage.m_totalAtkDmg / seconds:F2}: {damage.m_totalAtkDmg}/{seconds} {damage.m_name}({damage.m_nameId})({className})({damage.m_targetId})");
        }

        Line($"\nContributeNum:{_contributions.Length}");
        // The shares need the whole sum, so the list is gone through once before any of its lines
        // is written.
        long sum = 0;
        foreach (ConributionInfo part in _contributions)
        {
            // Values that are too large wrap around instead of throwing, even where the build
            // checks arithmetic.
            sum = unchecked(sum + part.m_aveDropRate);
        }
        foreach ((int index, ConributionInfo part) in _contributions.Index())
        {
            // Rates of 10000000 and 30000000 give shares of 25 and 75. The division is in float,
            // so a sum of 0 gives no exception but a value that is not a finite number.
            float share = part.m_aveDropRate / (float)sum * 100;
            Line($"{index + 1}:{part.m_aveDropRate / UnitsPerPercent:F4}%/{part.m_count} {part.m_name}({part.m_nameId})({part.m_targetId}) S;{part.m_score} P:{part.m_partyId} B:{part.m_aveDropBonusRate} [{part.m_minDropRate / UnitsPerPercent:F4}-{part.m_maxDropRate / UnitsPerPercent:F4}%] {share:F2}%");
        }
        return text.ToString();
    }

    /// <summary>
    /// Needs the culture itself: its result reaches Line as a finished string, which Line can no
    /// longer format.
    /// </summary>
    private static string Write(Vector3 v) => string.Create(CultureInfo.InvariantCulture, $"({v.X:F2}, {v.Y:F2}, {v.Z:F2})");

    private static int Bit(bool flag) => flag ? 1 : 0;

    /// <summary>
    /// Only 1 counts as set; any other byte is false.
    /// </summary>
    private static bool ReadFlag(BinaryAdapter body) => body.readInt8() == 1;

    /// <summary>A place as the server has it, with the values that it shows beside it.</summary>
    private readonly record struct Place(Vector3 Pos, int C1, int C2, bool Mf)
    {
        private const float PerUnit = 1000;

        public static Place Read(BinaryAdapter body)
        {
            // The three coordinates are read as X, Y, Z in whole thousandths: 12345 becomes
            // 12.345.
            var pos = new Vector3(body.readInt32(), body.readInt32(), body.readInt32());
            return new(pos / PerUnit, C1: body.readInt32(), C2: body.readInt32(), Mf: ReadFlag(body));
        }
    }

    private sealed class Target
    {
        public string Name = "", AimName = "";
        public int Level, Mp, MpMax, AimGroup, AimId, Rotation;
        public long Hp, HpMax;
        public Place Now, Goal, MoveTarget;
        public bool Gtf, Mtf, Use;

        public static Target Read(BinaryAdapter body)
        {
            BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
            // The initializer reads the name at once, so it comes before the level in the message.
            var target = new Target { Name = body.readSz2() };
            target.Level = body.readInt32();
            target.Hp = body.readInt64();
            target.HpMax = body.readInt64();
            target.Mp = body.readInt32();
            target.MpMax = body.readInt32();
            target.AimGroup = body.readInt32();
            target.AimId = body.readInt32();
            target.AimName = body.readSz2();
            target.Now = Place.Read(body);
            target.Goal = Place.Read(body);
            target.MoveTarget = Place.Read(body);
            target.Gtf = ReadFlag(body);
            target.Mtf = ReadFlag(body);
            target.Use = ReadFlag(body);
            // Measured against the block of this part, not the whole message, since other parts
            // follow; without the field the rotation is 0.
            target.Rotation = block.leftDataSize > 0 ? body.readInt32() : 0;
            block.end();
            return target;
        }
    }

    /// <summary>Whom the character hates, and how much.</summary>
    private sealed record HateInfo(int m_targetGroupId, int m_targetId, int m_hate, string m_name)
    {
        /// <summary>
        /// The order of the record's parameters is the order in the message; three of them are of
        /// type int, so the compiler would not notice an exchange.
        /// </summary>
        public static HateInfo Read(BinaryAdapter body) => new(body.readInt32(), body.readInt32(), body.readInt32(), body.readSz2());
    }

    /// <summary>What one player did for the victory, and what it may bring.</summary>
    private sealed class ConributionInfo
    {
        public string m_name = "", m_nameId = "";
        public int m_targetId, m_partyId, m_count, m_aveDropBonusRate = UsualBonusRate;
        public long m_score, m_aveDropRate, m_minDropRate, m_maxDropRate;

        public static ConributionInfo Read(BinaryAdapter body)
        {
            // Opens its own block, unlike HateInfo and DpsInfo, whose entries Read wraps in
            // ReadBlock.
            BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
            var part = new ConributionInfo { m_targetId = body.readInt32() };
            part.m_name = body.readSz2();
            part.m_nameId = body.readSz2();
            part.m_partyId = body.readInt32();
            part.m_score = body.readInt64();
            part.m_count = body.readInt32();
            part.m_aveDropRate = body.readInt64();
            part.m_minDropRate = body.readInt64();
            part.m_maxDropRate = body.readInt64();
            part.m_aveDropBonusRate = block.leftDataSize > 0 ? body.readInt32() : UsualBonusRate;
            block.end();
            return part;
        }
    }

    /// <summary>The damage that one player did. The rest of the record, which nothing shows, is passed over.</summary>
    private sealed class DpsInfo
    {
        public string m_name = "", m_nameId = "";
        public int m_targetId, m_classId, m_elapsedTime;
        public long m_totalAtkDmg;

        /// <summary>
        /// Stops before the end of the record, so it has to be called through ReadBlock; otherwise
        /// the next entry would be read from the wrong place.
        /// </summary>
        public static DpsInfo Read(BinaryAdapter body)
        {
            var damage = new DpsInfo { m_targetId = body.readInt32() };
            damage.m_name = body.readSz2();
            damage.m_nameId = body.readSz2();
            damage.m_classId = body.readInt8();
            body.skipInt64(); // when it began
            damage.m_elapsedTime = body.readInt32();
            damage.m_totalAtkDmg = body.readInt64();
            return damage;
        }
    }
}

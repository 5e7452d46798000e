namespace yxMobile;

/// <summary>The extra values that items can get by chance: all there are, and which of them each set of rules gives.</summary>
public sealed class ReinforceRandomParameterInfoDataSet
{
    private int[] m_dispStatusIdList = [];
    private Dictionary<int, StatusTypeInfo> m_statusTypeMap = [];
    private Dictionary<int, RandomBonusInfo> m_randomBonusInfoMap = [];

    /// <summary>In the order in which they are listed.</summary>
    public IReadOnlyList<int> dispStatusIdList => m_dispStatusIdList;

    /// <param name="label">For the log: which table it is.</param>
    public static ReinforceRandomParameterInfoDataSet From(BinaryAdapter body, string label)
    {
        var table = new ReinforceRandomParameterInfoDataSet();
        table.recvData(body, label);
        return table;
    }

    /// <summary>What is damaged stays empty.</summary>
    public void recvData(BinaryAdapter body, string label)
    {
        StatusTypeInfo[]? types = body.ReadBlock(static list => list.ReadList(list.readInt16(), static entry => entry.ReadBlock(ReadType)));
        RandomBonusInfo[]? sets = body.ReadBlock(static list => list.ReadList(list.readInt32(), ReadSet));
        if (types is null || sets is null)
        {
            Log.Warning($"The extra values of {label} are damaged.");
        }

        m_dispStatusIdList = [.. (types ?? []).Select(static type => type.m_statusId)];
        m_statusTypeMap = ReinforceRules.ToTable(types ?? [], static type => type.m_statusId, static type => type);
        m_randomBonusInfoMap = ReinforceRules.ToTable(sets ?? [], static set => set.m_randomBonusId, static set => set);
    }

    /// <returns>Empty for an unknown value.</returns>
    public string GetStatusDispName(int statusId) => m_statusTypeMap.GetValueOrDefault(statusId)?.m_dispName ?? "";

    public RandomBonusInfo? GetRandomBonusInfo(int randomBonusId) => m_randomBonusInfoMap.GetValueOrDefault(randomBonusId);

    private static StatusTypeInfo ReadType(BinaryAdapter body) => new(
        m_statusId: body.readInt32(),
        m_statusName: body.readSz2(),
        m_dispName: body.readSz2());

    private static RandomBonusInfo ReadSet(BinaryAdapter body) => new(
        m_randomBonusId: body.readInt32(),
        ReinforceRules.ToTable(body.ReadList(body.readInt32(), static all => all.ReadBlock(ReadParam)) ?? [], static param => param.m_statusId, static param => param));

    private static RandomBonusParam ReadParam(BinaryAdapter body) => new(
        m_statusId: body.readInt32(),
        m_bonusMin: body.readInt32(),
        m_bonusMax: body.readInt32());

    /// <param name="m_statusName">A key such as "STR".</param>
    public sealed record StatusTypeInfo(int m_statusId, string m_statusName, string m_dispName);

    /// <summary>The extra values that one set of rules can give.</summary>
    public sealed record RandomBonusInfo(int m_randomBonusId, IReadOnlyDictionary<int, RandomBonusParam> Params)
    {
        public RandomBonusParam? GetParam(int statusId) => Params.GetValueOrDefault(statusId);
    }

    public sealed record RandomBonusParam(int m_statusId, int m_bonusMin, int m_bonusMax);
}

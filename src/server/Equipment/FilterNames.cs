using static Wire.ProtocolIds;

namespace Server;

/// <summary>Names what the client's lists of equipment can be filtered by, besides the values that every item has.</summary>
public sealed class FilterNames : IFeature
{
    private const int NoFilter = -1;

    private static readonly (int Id, Words Name)[] s_all = [(NoFilter, new("なし", "None", "無"))];

    public void Entered(Character character) => character.Player!.Send(SV_DRESSUP_FILTER_DATA_NOTIFY, static to => to
        .Number("filters", s_all.Length)
        .Each("filters", s_all, static (list, filter) => list.Number("id", filter.Id).Text("name", filter.Name)));
}

using static Wire.ProtocolIds;

namespace Server;

/// <summary>Which lists of resources there are.</summary>
public sealed class LoginResources : Login
{
    private static readonly string[] s_lists = ["FL000001", "FL000003", "FL000004", "FL000005"];

    public override int Id => CL_LOGIN_RESOURCE_LIST_REQUEST;

    protected override void Answer(Player player)
    {
        (string Id, byte[] Hash, int Size)[] lists = [.. s_lists.Select(static id => (id, Packages.Look(id))).Where(static l => l.Item2 is not null).Select(static l => (l.id, l.Item2!.Value.Hash, l.Item2.Value.Size))];
        player.Send(SV_LOGIN_RESOURCE_LIST_REQUEST_RESULT, to =>
        {
            to.I32(1001).Text32("").I32(0).I32(player.Roster.Last).I32(Meadow.ZoneId).I32(lists.Length);
            foreach ((string id, byte[] hash, int size) in lists)
            {
                to.Text32(id).Bytes(hash).I32(size);
            }
        });
    }
}

using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>Takes the images of the party's values, whether the window is open or not.</summary>
public sealed partial class CPartyMemberWindow2 : IRecvMessageObserver
{
    public void registerRecvMessage(RecvMessage rm)
    {
        foreach (int id in (int[])[SV_PARTY_STATUS_NOTIFY7, SV_PARTY_STATUS_NOTIFY8, SV_PARTY_STATUS_NOTIFY9, SV_PARTY_STATUS_NOTIFY10])
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(CPartyMemberWindow2));
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        Action<byte[], int> take = protocolType switch
        {
            SV_PARTY_STATUS_NOTIFY7 => Game.setMemberList,
            SV_PARTY_STATUS_NOTIFY8 => Game.setMemberList8,
            SV_PARTY_STATUS_NOTIFY9 => Game.setMemberList9,
            _ => Game.setMemberList10,
        };
        take(binAdp.getBuff(), binAdp.leftSize());
        Update_PTList();
    }
}

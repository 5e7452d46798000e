using Wire;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The characters of the account.</summary>
public sealed class CharacterList : IGameRequest
{
    public int Id => CL_CHARACTER_LIST_REQUEST3;

    public void Answer(ref MessageFields fields, Player player)
    {
        bool challenge = fields.Flag("challenge");
        Roster roster = player.Roster;
        player.Send(SV_CHARACTER_LIST_NOTIFY3, to =>
        {
            to.I32(0).Sz("").I32(0).U8(challenge ? 1 : 0).I32(Roster.Slots).I32(roster.All.Count);
            if (roster.All.Count == 0)
            {
                return;
            }
            foreach (Character one in roster.All)
            {
                int opened = to.Open();
                Write(to, one, player.Language);
                to.Close(opened);
            }
            to.I32(roster.Last).Sz(roster.Hash).I32(0).I32(0);
        });
    }

    private static void Write(ByteWriter to, Character one, string language)
    {
        Worn[] worn = [.. one.Wears];
        to.I32(one.Id).Sz(one.Name.En).I32(one.Level).I32(one.Exp).I32(one.Look.Sex).I32(one.Class).I32(one.Look.Face).I32(one.Look.Hair).I32(one.Look.HairColour).I32(worn.Length);
        foreach (Worn thing in worn)
        {
            int opened = to.Open();
            to.I32(thing.Slot).I32(thing.Attach).I32(thing.Model).U8(0).I32(thing.Texture).U16(thing.WeaponType).Sz("").Close(opened);
        }
        to.I32(Meadow.ZoneId).Sz(Meadow.Name.In(language)).I32(1).I32(0).Sz("").I32(0)
            .I32((int)one.Played).U8(0).U8(0).Sz(one.NameId).U8(0).I32(Meadow.ZoneId).I32(0).I32(Look.Skin).I32(Look.SkinShadow);
    }
}

using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player changes what a set of clothes has in one slot.</summary>
public sealed class ClothesLink : IGameRequest
{
    private const int Done = 1, Refused = -1, Full = -3;

    public int Id => CL_DRESSUP_LINK_COMMAND_REQUEST2;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int set = fields.Byte("set"), slot = fields.Byte("slot", (int)EquipSlot.Outfit - 1) + 1;
        long main = fields.Long("garment that counts"), look = fields.Long("look");
        var off = (HiddenLook)fields.Byte("hidden", (int)HiddenLook.Garments);
        fields.Number("unused");
        long[] beside = new long[fields.Byte("beside", most: 20)];
        for (int i = 0; i < beside.Length; i++)
        {
            beside[i] = fields.Long("garment");
        }

        Wardrobe wardrobe = me.State<Wardrobe>();
        int result = me.IsDead || set is < Wardrobe.FirstSet or > Wardrobe.LastSet ? Refused
            : wardrobe.Change(me, set, slot, new(main, look, off, beside)) ? Done
            : Full;
        if (result == Done)
        {
            Wearing.Tell(me);
        }

        player.Send(SV_DRESSUP_LINK_COMMAND_RESULT, to => to.Number("result", result));
    }
}

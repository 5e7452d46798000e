namespace yxMobile;

/// <summary>What the server says about more slots.</summary>
/// <param name="KorbPrice">0 when the price is in Kx.</param>
/// <param name="Added">By one purchase; 0 when there can be no more.</param>
public readonly record struct SlotOffer(int Slots, int MostSlots, long KxPrice, long KorbPrice, int Added)
{
    public bool IsPossible => Added > 0 && Slots < MostSlots;

    public static SlotOffer Read(BinaryAdapter body) => new(
        Slots: body.readInt16(),
        MostSlots: body.readInt16(),
        KxPrice: body.readInt64(),
        KorbPrice: body.readInt64(),
        Added: body.readInt16());
}

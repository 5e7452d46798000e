using static Wire.ProtocolIds;

namespace Server;

/// <summary>
/// A character's sets of clothes. Each of its classes wears one. Garments that count in a set lie in the box of clothes, not in the bag; those
/// that only show may lie in either.
/// </summary>
public sealed class Wardrobe
{
    public const int FirstSet = 1, LastSet = 5;

    private const int BoxOfClothes = 6, Room = 200;

    private readonly string[] _names = new string[LastSet + 1];
    private readonly Dictionary<int, int> _setOfClass = [];
    private readonly SortedDictionary<(int Set, int Slot), Clothes> _slots = [];

    public Bag Box { get; } = new(BoxOfClothes, Room);

    public int SetOf(int job) => _setOfClass.GetValueOrDefault(job, FirstSet);

    public void Wear(int job, int set) => _setOfClass[job] = set;

    public void Rename(int set, string name) => _names[set] = name;

    /// <summary>What the present class shows: in each slot the look, else the garment that counts, else the equipment.</summary>
    public IEnumerable<Worn> Shown(Character me)
    {
        Clothes? outfit = _slots.GetValueOrDefault((SetOf(me.Class), (int)EquipSlot.Outfit));
        if (outfit is { Off: HiddenLook.Nothing } && !HasLooks(SetOf(me.Class)) && Find(me, outfit.Shown) is { } whole)
        {
            return whole.Kind.Parts.Select(static part => Catalogue.Find(part).Wear!);
        }
        return outfit is { Off: HiddenLook.All } ? [] : ShownPieces(me, hidesGarments: outfit is { Off: HiddenLook.Garments });
    }

    /// <summary>The garments whose values the present class has.</summary>
    public IEnumerable<Item> Counting(Character me) => Box.All.Where(item =>
        item.State<SetsOfItem>() is var sets && (sets.Main.Contains(SetOf(me.Class)) || sets.Beside.Contains(SetOf(me.Class))));

    /// <returns>False when the box has no room for another garment, or something named is no garment for the slot.</returns>
    public bool Change(Character me, int set, int slot, Clothes clothes)
    {
        long[] counting = [.. clothes.Beside.Append(clothes.Main).Where(static id => id != 0)];
        if (counting.Append(clothes.Look).Any(id => id != 0 && !(Find(me, id) is { Kind: { IsGarment: true, Wear: { } worn } } && worn.Slot == slot))
            || Box.All.Count + counting.Count(id => me.Bag.All.Any(item => item.Id == id)) > Box.Capacity)
        {
            return false;
        }

        _slots[(set, slot)] = clothes;
        if (clothes.IsEmpty)
        {
            _slots.Remove((set, slot));
        }

        foreach (Item item in (Item[])[.. me.Bag.All.Where(static item => item.Kind.IsGarment), .. Box.All])
        {
            Sort(me, item);
        }

        return true;
    }

    /// <summary>Garments that found no room in the bag when they were taken off go there once it has some.</summary>
    public void Tidy(Character me)
    {
        Item[] left = [.. Box.All.Where(static item => item.State<SetsOfItem>() is { Main: [], Beside: [] })];
        Array.ForEach(left, item => Sort(me, item));
        if (left.Length > 0)
        {
            me.Bag.Tell(me.Player);
        }
    }

    /// <summary>What the character has in the box or in the bag: a smith and a mender work on both.</summary>
    public Item? Find(Character me, long id) => Box.All.Concat(me.Bag.All).FirstOrDefault(item => item.Id == id);

    /// <summary>What the smith may use up. A garment that found no room in the bag when it was taken off is moved there for it, also when he then refuses.</summary>
    public Item? FindMaterial(Character me, long id)
    {
        if (Box.All.FirstOrDefault(item => item.Id == id) is { } left && left.State<SetsOfItem>() is { Main: [], Beside: [] })
        {
            Box.Remove(left);
            me.Bag.Add(left);
            Box.Tell(me.Player);
            me.Bag.Tell(me.Player);
        }

        return me.Bag.All.FirstOrDefault(item => item.Id == id);
    }

    public Bag PlaceOf(Character me, Item item) => Box.All.Contains(item) ? Box : me.Bag;

    /// <summary>Tells of a change of the item where it lies.</summary>
    public void TellChanged(Character me, Item item)
    {
        Bag place = PlaceOf(me, item);
        place.Changed(item);
        place.Tell(me.Player);
    }

    public void TellNames(Character me) => me.Player?.Send(SV_DRESSUP_LINK_SET_NAME_NOTIFY, to => to
        .Byte("unused", 0)
        .Byte("sets", LastSet)
        .Each("sets", Enumerable.Range(FirstSet, LastSet), (list, set) => list.Byte("set", set).Text("name", _names[set] ?? "")));

    public void TellSetsOfClasses(Character me) => me.Player?.Send(SV_JOB_SELECT_LINK_SET_NOTIFY, to => to
        .Byte("classes", Classes)
        .Each("classes", Enumerable.Range(0, Classes), (list, job) => list.Byte("class", job).Byte("set", SetOf(job))));

    public void TellClothes(Character me) => me.Player?.Send(SV_DRESSUP_LINK_STATUS_NOTIFY, to => to
        .Number("slots", _slots.Count)
        .Each("slots", _slots, static (list, slot) => list
            .Byte("set", slot.Key.Set)
            .Byte("slot", slot.Key.Slot)
            .Long("garment that counts", slot.Value.Main)
            .Long("look", slot.Value.Look)
            .Byte("hidden", (int)slot.Value.Off)
            .Number("beside", slot.Value.Beside.Length)
            .Each("beside", slot.Value.Beside, static (ids, id) => ids.Long("garment", id))));

    private const int Classes = 16;

    /// <summary>The look of a single slot was chosen, which wins over a whole outfit.</summary>
    private bool HasLooks(int set) =>
        _slots.Any(slot => slot.Key.Set == set && slot.Key.Slot != (int)EquipSlot.Outfit && (slot.Value.Look != 0 || slot.Value.Off != HiddenLook.Nothing));

    private IEnumerable<Worn> ShownPieces(Character me, bool hidesGarments)
    {
        for (int slot = (int)EquipSlot.RightHand; slot < (int)EquipSlot.Ring; slot++)
        {
            Clothes? clothes = _slots.GetValueOrDefault((SetOf(me.Class), slot));
            Item? garment = clothes is { Off: HiddenLook.Nothing } && !hidesGarments ? Find(me, clothes.Shown) : null;
            Item? piece = clothes is { Off: HiddenLook.All } ? null : garment ?? me.Bag.OnBody.FirstOrDefault(item => item.Kind.Wear!.Slot == slot);
            if (piece is { Kind.Wear: { Shows: true } worn })
            {
                yield return worn;
            }
        }
    }

    /// <summary>Puts a garment where it belongs now. In a full bag it finds no room, and stays in the box.</summary>
    private void Sort(Character me, Item item)
    {
        int[] SetsWhere(Func<Clothes, bool> holds) => [.. _slots.Where(slot => holds(slot.Value)).Select(static slot => slot.Key.Set).Distinct()];

        SetsOfItem sets = item.State<SetsOfItem>();
        sets.Main = SetsWhere(clothes => clothes.Main == item.Id);
        sets.Beside = SetsWhere(clothes => clothes.Beside.Contains(item.Id));
        sets.IsLook = SetsWhere(clothes => clothes.Look == item.Id).Length > 0;
        bool counts = sets.Main.Length + sets.Beside.Length > 0, isInBox = Box.All.Contains(item);
        (Bag from, Bag to) = counts ? (me.Bag, Box) : (Box, me.Bag);
        if (counts == isInBox || to.All.Count >= to.Capacity)
        {
            PlaceOf(me, item).Changed(item);
            return;
        }

        from.Remove(item);
        to.Add(item);
    }
}

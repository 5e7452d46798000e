namespace Server;

/// <summary>Tells the client what the character wears: when it comes into a zone, and when its class has changed.</summary>
public sealed class Wearing : IFeature
{
    /// <summary>The clothes go first: the client makes the figure anew when the items come.</summary>
    public static void Tell(Character me)
    {
        Wardrobe wardrobe = me.State<Wardrobe>();
        wardrobe.TellSetsOfClasses(me);
        wardrobe.TellClothes(me);
        wardrobe.Box.Tell(me.Player);
        me.Bag.Tell(me.Player);
        StatusImage.Send(me);
        me.Roster.Changed();
    }

    /// <summary>Who takes up a class for the first time gets its first weapon, unless one suits already, and puts on the best of what suits it.</summary>
    /// <returns>False when the bag is full: the weapon waits at the post office.</returns>
    public static bool Dress(Character me, int job)
    {
        const int hand = (int)EquipSlot.RightHand;
        bool hasRoom = true;
        if (!Suiting().Any(static item => item.Kind.Wear!.Slot == hand)
            && Catalogue.All.FirstOrDefault(kind => kind is { StartSets.Length: > 0, Wear.Slot: hand } && kind.Suits(me, job)) is { } weapon)
        {
            hasRoom = me.Belongings.Grant(new() { Items = [(weapon, 1)] });
            if (!hasRoom)
            {
                me.Roster.State<PostalStorage>().Bag.Add(me.Belongings.Make(weapon, 1));
            }
        }

        foreach (IGrouping<int, Item> slot in Suiting().GroupBy(static item => item.Kind.Wear!.Slot).ToArray())
        {
            me.Bag.Wear(slot.MaxBy(static item => item.Kind.Attack + item.Kind.Defence + item.Kind.Magic)!, on: true, job);
        }
        return hasRoom;

        IEnumerable<Item> Suiting() =>
            me.Bag.All.Where(item => item is { IsBroken: false, Kind: { Wear: not null, IsGarment: false } } && item.Kind.Suits(me, job));
    }

    public void Entered(Character character)
    {
        Wardrobe wardrobe = character.State<Wardrobe>();
        wardrobe.TellNames(character);
        wardrobe.TellSetsOfClasses(character);
        wardrobe.TellClothes(character);
        wardrobe.Tidy(character);
        wardrobe.Box.TellAll(character.Player!);
    }

    /// <summary>Another class has other equipment on.</summary>
    public void LevelChanged(Character character)
    {
        if (character.State<ClassToldLast>().IsNew(character.Class))
        {
            foreach (Item item in character.Bag.All.Where(static item => item.IsWorn).ToArray())
            {
                character.Bag.Changed(item);
            }

            Tell(character);
        }
    }

    [NotKept]
    private sealed class ClassToldLast
    {
        private int _class = -1;

        public bool IsNew(int job)
        {
            bool isNew = _class != job;
            _class = job;
            return isNew;
        }
    }
}

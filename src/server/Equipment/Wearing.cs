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

    public void Entered(Character character)
    {
        Wardrobe wardrobe = character.State<Wardrobe>();
        wardrobe.TellNames(character);
        wardrobe.TellSetsOfClasses(character);
        wardrobe.TellClothes(character);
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

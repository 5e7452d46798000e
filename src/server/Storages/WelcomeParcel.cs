namespace Server;

/// <summary>A parcel waits at the post office for everybody's first character.</summary>
public sealed class WelcomeParcel : IFeature
{
    private static readonly (int Kind, int Count)[] s_content = [(402, 5), (463, 2), (381, 1)];

    public void Created(Character character)
    {
        if (character.Roster.All.Count > 1)
        {
            return;
        }

        foreach ((int kind, int count) in s_content)
        {
            character.Roster.State<PostalStorage>().Bag.Add(character.Belongings.Make(Catalogue.Find(kind), count));
        }
    }
}

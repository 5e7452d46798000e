namespace Server;

/// <summary>What a set of clothes hides in a slot, by the client's numbers.</summary>
public enum HiddenLook
{
    Nothing, All, Garments
}

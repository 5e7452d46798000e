namespace Server;

/// <summary>Where equipment goes, by the numbers that the client knows.</summary>
public enum EquipSlot
{
    RightHand = 1, LeftHand, Head, Body, Legs, Back, Shoulders, Ring, Face, Outfit
}

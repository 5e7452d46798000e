namespace Server;

/// <summary>What a kit is for, by the bits that the client knows.</summary>
public enum KitUse
{
    None = 0, Compose = 1, Separate = 2, Repair = 4, RepairGarment = 8, Forge = 16
}

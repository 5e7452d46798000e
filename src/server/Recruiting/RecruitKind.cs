namespace Server;

/// <summary>What a party is looked for. The numbers are the client's.</summary>
public enum RecruitKind
{
    Any, Zone, Quest, Tower
}

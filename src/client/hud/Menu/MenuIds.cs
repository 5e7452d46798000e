/*
 * Gives names to entry ids so that table filtering, level limits, badges and click handling can
 * refer to the same entry. The values have to equal the ids in the menu table, and MenuLimitInfo
 * repeats many of them as plain numbers, so a changed id must be changed there too. They are
 * constants because switch cases and patterns use them.
 */
namespace drawLib;

/// <summary>The entries of the menu table that rules and guidance name.</summary>
public static class MenuIds
{
    public const int Character = 0x30400, StatAllocation = 0x30405, SkillTree = 0x30E80, PassiveSkills = 0x61004, SkillButtons = 0x11000;
    public const int Status = 0x30401, SkillList = 0x30407;
    public const int Items = 0x30500, Equipment = 0x30501, DressUp = 0x50500;
    public const int Book = 0x30600, NoteGuidance = 0x30502, Achievements = 0x170000;
    /// <summary>
    /// An entry with the id Unusable is listed but its icon is never enabled.
    /// </summary>
    public const int Escape = 0x30900, Screenshot = 0x70000, Store = 0x60000, PointShop = 0x60200, Unusable = 0x90100, GameMaster = 0x20000;

    public const int PartyLead = 0x30100, PartyLeave = 0x30101, PartyRemove = 0x30102, PartyMembers = 0x30103, PartyOnly = 0x30200;
    public const int AutoParty = 0x30300, AutoPartyLeave = 0x30301, PartyFinder = 0x10100, PartyRecruit = 0x100000;

    public const int Phrases = 0x120000, PartyPhrases = 0x100200;
    public const int Say = 0x80001, SayOther = 0x80002, ChatTop = 0x80004, FreeChat = 0x80010, PartyChat = 0x80011, FreePartyChat = 0x80012;

    public const int Tower = 0x150000, TowerEnter = 0x150001, TowerRecruit = 0x150002, TowerLeave = 0x150004, NotInChallenges = 0x60102;

    public const int BoxGacha = 0x62000, LotteryGacha = 0x160001, RareLotteryGacha = 0x160002, DressUpGacha = 0x160011, SpecialGacha = 0x160021;
}

/*
 * Names the numbers that tell one group of action commands from another. They are constants, so
 * they can serve as labels in a switch, where two equal values would not compile. There is no
 * logic here: code that handles a command compares its group with these values.
 */
namespace gameMainParts;

/// <summary>The groups of action commands that the client looks at before they go to the server.</summary>
public static class ActionGroup
{
    /// <summary>The action is the skill, the parameter its target type.</summary>
    public const int Skill = 0x10006, SkillOnTarget = 0x10007, SkillCancel = 0x10008;

    /// <summary>
    /// PartyRelation is a whole value and not a bit to test for, since Status, 0x100400, contains
    /// the same bit.
    /// </summary>
    public const int PartyRelation = 0x100000, PartyMembers = 0x100310, PartyRemoval = 0x100311, PartyRecruiting = 0x100312;
    public const int PartyLeave = 0x100313, PartyFixedChat = 0x100314, AutoParty = 0x100350;
    public const int Status = 0x100400, Titles = 0x100410, StatusPoints = 0x100420, OthersStatus = 0x100700;
    /// <summary>
    /// The digit in a name does not follow from the value: ItemsMode3 is 0x100500 and ItemsMode2 is
    /// 0x100501.
    /// </summary>
    public const int ItemsMode3 = 0x100500, ItemsMode2 = 0x100501, ItemsMode5 = 0x100510, ItemsMode6 = 0x100511;
    /// <summary>
    /// These lie among the values of the item modes, so a test for the range 0x1005xx would catch
    /// both sorts.
    /// </summary>
    public const int Equipment = 0x100502, DressUp = 0x100503, Reinforce = 0x100512, Repair = 0x100513, LimitBreak = 0x100514;
    public const int DressUpReinforce = 0x100515, Refine = 0x100516, DressUpRefine = 0x100517;
    public const int Book = 0x100600, Friends = 0x100800, FriendApplications = 0x100801, Quests = 0x100900, BuffDetails = 0x100b00;
    public const int AdventureNote = 0x100c00, JobChange = 0x100d00, SkillTree = 0x100d20, SkillSuccession = 0x100e00, Guilds = 0x100f00;
    public const int SkillList = 0x100d30, PlayerSearch = 0x102000, Emotions = 0x102010, AttackMode = 0x110000;

    /// <summary>For the server alone: revival, and the commands of game masters.</summary>
    public const int ServerCommand = 0x10010001;

    /// <summary>
    /// The values are hexadecimal: 0x20100020 comes directly after 0x2010001F.
    /// </summary>
    public const int Sound = 0x20100000, Logout = 0x20100001, NameDisplay = 0x2010001F, CharacterLimit = 0x20100020;
    public const int MapEscape = 0x20100101, Help = 0x20100102, Achievements = 0x20100110, PassiveSkills = 0x20100120, RepairAnywhere = 0x20100130;
    public const int Bank = 0x20100140, BlockList = 0x20100150, Speakers = 0x20100151, Purchase = 0x20100160, ItemGacha = 0x20100170, Screenshot = 0x20100300;
    public const int Chat = 0x20100400, Options = 0x20101000, Collection = 0x20101100, DeveloperTalk = 0x20110D01, ServerSetting = 0x20111400;
    public const int Store = 0x20200000, ChangeGameMode = 0x20200100, Finder = 0x20200101, OreSearch = 0x20510200;
    public const int ChatUI = 0x30000000, PickLiving = 0x30010001, PickDead = 0x30010002, PickMonster = 0x30010003;
}

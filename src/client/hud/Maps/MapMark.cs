/*
 * Chooses sprite, colour and depth for the marks of the map. MiniMapNewControl picks one of the
 * factories by a character's group, kind and state and copies the three values into the mark's
 * sprite. The PRI numbers are also the depths of the map's picture, its fog and the player's own
 * icons, so they form one common order.
 */
using static gameMainParts.StageAdapter;

namespace yxMobile;

/// <summary>How one character looks on the map.</summary>
public readonly record struct MapMark(string Sprite, Colour Colour, int Priority)
{
    /// <summary>
    /// The fog at 26 lies above players, persons and monsters (4 to 10) but below party, shops and
    /// the own arrow.
    /// </summary>
    public const int PRI_BACK = 0, PRI_IMAGE = 1, PRI_PLAYER = 4, PRI_NPC = 8, PRI_MONSTER = 10, PRI_MASK = 26, PRI_PARTY = 58;
    /// <summary>
    /// SetIconParam knows a shop by a priority from 62 to 72, so no other mark may use that range.
    /// </summary>
    public const int PRI_VENDER_START = 62, PRI_VENDER_END = 72, PRI_TRACKING = 76, PRI_ME = 86, PRI_FRAME = 100, PRI_TEXT = 105;

    public const string MARK_BOSS = "markboss", MARK_BASE = "markbase", MARK_SQUARE = "marksquare", MARK_PLAYER = "markplayer";
    public const string MARK_NPC = "marknpc", MARK_POTION = "markpotion", MARK_SWORD = "marksword", MARK_SHIELD = "markshield";
    public const string MARK_ARMS = "markarms", MARK_TARGET = "markcross", MARK_QUEST = "markquest", MARK_CRYSTAL = "markcrystal", MARK_CHEST = "markchest";
    public const string MARK_INN = "markinn", MARK_FOOD = "markfood", MARK_POSTAL = "markpostal", MARK_BANK = "markbank";
    public const string MARK_REPAIR = "markblacksmith", MARK_DRAGON_TOWER = "markdragontower", MARK_JOBCHANGE = "markjobchange";

    /// <summary>Neither a player, nor a person, nor a monster.</summary>
    public static MapMark Other => new(MARK_NPC, Tones.AsDrawn, PRI_BACK);

    public static MapMark QuestGiver => new(MARK_QUEST, Tones.AsDrawn, PRI_NPC);

    public static MapMark Villager => new(MARK_NPC, Tones.Map.Townsfolk, PRI_NPC);

    /// <summary>
    /// A rise of 7 gives 11, which is above monsters (10); from 22 on the mark would reach the
    /// depth of the fog.
    /// </summary>
    public static MapMark Player(int rise) => new(MARK_NPC, Tones.Map.Player, PRI_PLAYER + rise);

    /// <summary>
    /// Selection changes only the plain square; a base or a boss looks the same either way.
    /// </summary>
    public static MapMark Monster(int kind, bool selected) => kind switch
    {
        MINIMAP_ICON_BASE => new(MARK_TARGET, Tones.AsDrawn, PRI_MONSTER),
        MINIMAP_ICON_BOSS => new(MARK_BOSS, Tones.AsDrawn, PRI_MONSTER),
        _ => new(MARK_SQUARE, selected ? Tones.Map.ChosenMonster : Tones.Map.Monster, PRI_MONSTER),
    };

    /// <param name="priority">Of this shop; afterwards that of the next, so that shops side by side keep their order.</param>
    public static MapMark Shop(int kind, ref int priority)
    {
        var mark = new MapMark(SpriteOfShop(kind), Tones.AsDrawn, priority);
        // Gives eleven depths in turn: the first shop gets 62, the eleventh 72, the twelfth 62
        // again.
        priority = priority < PRI_VENDER_END ? priority + 1 : PRI_VENDER_START;
        return mark;
    }

    private static string SpriteOfShop(int kind) => kind switch
    {
        MINIMAP_ICON_WEAPON => MARK_SWORD,
        MINIMAP_ICON_ARMOUR => MARK_SHIELD,
        MINIMAP_ICON_ITEM => MARK_POTION,
        MINIMAP_ICON_JOBCHANGE => MARK_JOBCHANGE,
        MINIMAP_ICON_TELEPORT => MARK_CRYSTAL,
        MINIMAP_ICON_GENERAL => MARK_ARMS,
        MINIMAP_ICON_PROTECTED => MARK_BASE,
        MINIMAP_ICON_INN => MARK_INN,
        MINIMAP_ICON_FOOD => MARK_FOOD,
        MINIMAP_ICON_POSTAL => MARK_POSTAL,
        MINIMAP_ICON_BANK => MARK_BANK,
        MINIMAP_ICON_REPAIR => MARK_REPAIR,
        MINIMAP_ICON_DRAGON_TOWER => MARK_DRAGON_TOWER,
        _ => MARK_CHEST,
    };
}

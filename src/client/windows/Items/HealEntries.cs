namespace yxMobile;

/// <summary>The two made-up items that stand for the potion which suits the missing HP or MP.</summary>
public static class HealEntries
{
    public const int Hp = 1, Mp = 2;

    /// <param name="id">Of an item or of its kind: an entry has the same number for both.</param>
    public static bool Is(long id) => id is Hp or Mp;

    public static ItemDataSet Make(int id) => new()
    {
        nCategory = GameDataSet.ITEM_CATEGORY_USE,
        lItemId = id,
        nItemSrcId = id,
        nItemNum = 0,
        stName = id == Hp ? Texts.ITEM_AUTO_HP_POTION : Texts.ITEM_AUTO_MP_POTION,
        stComment = id == Hp ? Texts.ITEM_AUTO_HP_POTION_HELP : Texts.ITEM_AUTO_MP_POTION_HELP,
    };

    /// <returns>Whose pieces are counted for it: of an entry those of its potion.</returns>
    public static ItemDataSet CountedFor(GameDataSet game, ItemDataSet item) => Is(item.lItemId) ? Resolve(game, item.lItemId) ?? item : item;

    /// <returns>The potion that the entry stands for now; null when the player has none.</returns>
    public static ItemDataSet? Resolve(GameDataSet game, long id) =>
        (id == Hp ? game.hpHealItemSrcId : game.mpHealItemSrcId) is var kind and not -1 ? game.findItemDataSet(kind) : null;
}

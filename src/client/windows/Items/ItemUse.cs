namespace yxMobile;

/// <summary>Using an item out of a window.</summary>
public static class ItemUse
{
    private const int OkMessage = 2371;

    /// <summary>Kits are use items too, but have windows of their own.</summary>
    public static bool IsUsable(ItemDataSet item) => item.isCategoryUse() && !item.isDressUpKit() && !item.isRepairKit() && !item.isForgeKit();

    /// <summary>Sends the use, or opens the choice of its target. An item whose effect could not begin now is kept, and the player told why.</summary>
    /// <param name="closeWindow">Called unless the use comes to nothing.</param>
    public static void Begin(GameDataSet game, ItemDataSet item, Action closeWindow)
    {
        if (game.checkUseAccountItem(item) is not 0 and var objection)
        {
            string why = objection switch { 1 => Texts.ITEM_EFFECTS_MOST, 2 => Texts.ITEM_EFFECT_SAME_KIND, _ => Texts.ITEM_EFFECT_KIND_FULL };
            ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
            dialog.InitWindow(game.replaceAccountBuffSizeLimit(why), OkMessage, dialog.Close);
            return;
        }

        int type = item.nUseTargetType;
        if (type != GameDataSet.SKILLTGT_TYPE_SELF && item.nUseSubTargetType == 0)
        {
            if (GameDataSet.makeObjectGroupViewIdFromSkillTargetType(type) is var groups and not 0)
            {
                closeWindow();
                game.openItemSubTargetSelectWindow(item.getNameWithDU(), SendMessage.ITEM_COMMAND_ID_USE, item.lItemId, groups,
                    GameDataSet.makeCheckAliveFromSkillTargetType(type), item.nUseTargetRange, type);
            }
        }
        else if ((type == GameDataSet.SKILLTGT_TYPE_SELF || TurnToSelection(game))
            && game.SendItemUse(SendMessage.ITEM_COMMAND_ID_USE, item.lItemId, game.m_nowTargetGroup, game.m_nowTargetId))
        {
            closeWindow();
        }
    }

    private static bool TurnToSelection(GameDataSet game)
    {
        if (Objects.getSelect() is not { } target)
        {
            return false;
        }

        if (target.isMonsterLockedState())
        {
            game.addMonsterOtherLockedMessage(target.m_name);
            return false;
        }

        game.lookAtTarget(target, force: false);
        return true;
    }
}

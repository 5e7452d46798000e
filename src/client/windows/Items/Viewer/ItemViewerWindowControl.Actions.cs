/*
 * Turns the game master's buttons into GmItemAction messages. Clearing asks first, and asking for
 * stock or adding the owned items sends at once. The other buttons open a text input through
 * StartInput, which remembers the action; CheckInputText later finds the submitted text, closes
 * the input and sends it with that action. Nothing here changes the list itself.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>How a game master fills and empties the list. The server answers with a new list.</summary>
public sealed partial class ItemViewerWindowControl
{
    /// <summary>
    /// The most ids one message carries; 45 owned items go out as 20, 20 and 5.
    /// </summary>
    private const int IdsInMessage = 20;

    private InputTextWindow? m_inputTextWindow;
    private int m_inputActionId;

    public void TapAddItemButton() => StartInput(GmItemAction.AddItems, Texts.VIEWER_ITEM_IDS, multiLine: true);

    public void TapAddUgcNftItemIdButton() => StartInput(GmItemAction.AddNftItems, Texts.VIEWER_NFT_IDS, multiLine: true);

    public void TapAddGroupItemButton() => StartInput(GmItemAction.AddGroup, Texts.VIEWER_GROUP_ID, multiLine: false);

    /// <summary>All that the own character has, also its dress-up in store.</summary>
    public void TapAddOwnedButton()
    {
        SyncItemDataList? wardrobe = Game.m_syncItemManager.getSyncItemDataList(SyncItemManager.ItemListType.ITEM_LIST_STORAGEBOXDRESSUPLINK);
        // A missing wardrobe counts as 0 entries, so the selector never touches the null. Items of
        // the same kind are not merged.
        IEnumerable<ItemDataSet?> stored = Enumerable.Range(0, wardrobe?.getItemListNum() ?? 0).Select(index => wardrobe!.getItemDataSet(index));
        foreach (int[] ids in (Game.m_itemList ?? []).Concat(stored).OfType<ItemDataSet>().Select(static item => item.nItemSrcId).Chunk(IdsInMessage))
        {
            GmItemAction.Send(GmItemAction.AddItems, extra: AttackKeepAndEffect.TextParameter + string.Concat(ids.Select(static id => $"{id}\n")));
        }
    }

    public void TapClearList()
    {
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow(m_popupRoot);
        dialog.SetMessageText(Texts.VIEWER_CLEAR_QUESTION);
        dialog.SetButtonText(0, Texts.VIEWER_CLEAR);
        dialog.SetButtonText(1, Texts.ITEM_KEEP);
        dialog.SetButtonAction(0, () =>
        {
            dialog.Close();
            GmItemAction.Send(GmItemAction.ClearList);
        });
        dialog.SetButtonAction(1, dialog.Close);
        // The focus starts on keeping the list, so a hasty confirmation does not clear it.
        dialog.SetFocus(1);
    }

    public void TapGetStockInfoButton() => GmItemAction.Send(GmItemAction.AskStock);

    private void StartInput(int actionId, string placeholder, bool multiLine)
    {
        // One input at a time: a second tap must not replace the action that the open input was
        // started for.
        if (m_inputTextWindow.Live())
        {
            return;
        }

        m_inputActionId = actionId;
        m_inputTextWindow = ZQUITools.OpenPrefab(m_popupRoot, Template.Find(InputTextWindow.Path),
            addDepth: Sizes.WindowDepth)?.Get<InputTextWindow>();
        m_inputTextWindow?.OpenInput("", placeholder, multiLine);
    }

    /// <summary>Sends what was written, once it is submitted.</summary>
    private void CheckInputText()
    {
        // Does nothing until the input is submitted, so it can be called again and again.
        if (!m_inputTextWindow.Live() || !m_inputTextWindow.IsSubmitted)
        {
            return;
        }

        string text = m_inputTextWindow.InputText;
        Scene.Destroy(m_inputTextWindow.Node);
        m_inputTextWindow = null;
        // An empty text falls through to the parse, fails there and sends nothing. A group id must
        // be a whole number.
        if (m_inputActionId != GmItemAction.AddGroup && text.Length > 0)
        {
            // Carriage returns go, and the rest is escaped: "12\r\n34" is sent as "12%0A34".
            GmItemAction.Send(m_inputActionId, extra: AttackKeepAndEffect.TextParameter + Uri.EscapeDataString(text.Replace("\r", "")));
        }
        else if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int group))
        {
            GmItemAction.Send(m_inputActionId, number: group);
        }
    }
}

/*
 * Queues short guidance: dialogs with a text from the server, an icon, a collection item,
 * pictures, and a wait that shows nothing. Most methods wrap their steps in a local iterator, so
 * control modes and windows are looked at when the action runs and not when it is registered. The
 * plain dialogs go through registerDialogNavi and addAction; the others use AddOnce with a tag.
 * RunOrder then decides the turn, from Earlier for the item notices to MoreLater for the windows.
 */
using System.Collections;

namespace drawLib;

/// <summary>Guidance that tells something once, and gets out of the way.</summary>
public sealed partial class MenuNavi
{
    /// <summary>
    /// Numbers for Util.getGameMessage, used only when the server sends no text of its own.
    /// </summary>
    private const int MES_INDEX_BOOK_SEEL = 701, MES_INDEX_BOOK_MYSTERY = 702, MES_INDEX_PARTY = 703, MES_INDEX_ITEM_GUIDE = 704;
    private const int MES_INDEX_MONSTER_GUIDE = 705, MES_INDEX_FRIENDS_POWER = 709;

    /// <summary>Seconds in which a dialog takes no presses.</summary>
    private const float LongGuard = 1, ShortGuard = 0.5f;

    /// <param name="serverText">Empty for the text of <paramref name="messageIndex"/>.</param>
    public MenuNaviAction registerDialogNavi(Mode nextMode, int messageIndex, string? serverText, float delay, Seen? response)
    {
        IEnumerable Steps()
        {
            // Null counts as empty: registerPartyNavi(null) shows message 703.
            openDialog(string.IsNullOrEmpty(serverText) ? Util.getGameMessage(messageIndex) : serverText, change_mode: true);
            foreach (object? frame in Reading(LongGuard))
            {
                yield return frame;
            }
        }

        return addAction(Guidance(nextMode, delay, Steps(), response));
    }

    public void registerBookSeelNavi(string serverText) => registerDialogNavi(Mode.BookSeel, MES_INDEX_BOOK_SEEL, serverText, delay: 0, Seen.BookSeel);

    public void registerBookMysteryNavi(string serverText) =>
        registerDialogNavi(Mode.BookMystery, MES_INDEX_BOOK_MYSTERY, serverText, delay: 0, Seen.BookMystery);

    public void registerPartyNavi(string serverText) => registerDialogNavi(Mode.Party, MES_INDEX_PARTY, serverText, delay: 0, Seen.Party);

    public void registerItemGuideNavi(string serverText) => registerDialogNavi(Mode.ItemGuide, MES_INDEX_ITEM_GUIDE, serverText, delay: 0, Seen.ItemGuide);

    public void registerMonsterGuideNavi(string serverText) =>
        registerDialogNavi(Mode.MonsterGuide, MES_INDEX_MONSTER_GUIDE, serverText, delay: 0, Seen.MonsterGuide);

    public void registerFriendsPowerNavi(string serverText) =>
        registerDialogNavi(Mode.FriendsPower, MES_INDEX_FRIENDS_POWER, serverText, delay: 0, Seen.FriendsPower);

    /// <summary>It shows nothing: the server only wants its acknowledgement in turn.</summary>
    public void registerNewSkill() => AddOnce(TagOf(Mode.NewSkill), Guidance(Mode.NewSkill, delay: 0, Seconds(0), Seen.NewSkill), RunOrder.Later);

    public void registerGachaNavi(float delay, bool skip_icon_anim)
    {
        IEnumerable Steps()
        {
            // With skip_icon_anim set, the mask is asked for with false; the dialog opens either
            // way.
            setScreenMask(!skip_icon_anim);
            openDialog(Texts.GACHA_JEWEL_HELP, change_mode: true);
            foreach (object? frame in Reading(ShortGuard))
            {
                yield return frame;
            }
        }

        MenuNaviAction action = Guidance(Mode.GachaNavi, delay, Steps());
        // Assigned and not added, so it replaces a handler that is already in onEnd. This action
        // passes no Seen value to Guidance; it answers the server here instead.
        action.onEnd = static () =>
        {
            Requests.clientGachaTutorilStatusResponse(GachaTutorialStatus.State.START);
            // Only START moves on to WAIT, so a state that has already changed to something else
            // is left as it is.
            if (Game.getGachaTutorialState() == GachaTutorialStatus.State.START)
            {
                Game.changeGachaTutorialStatus(GachaTutorialStatus.State.WAIT);
            }
        };
        AddOnce(TagOf(Mode.GachaNavi), action, RunOrder.Later);
    }

    /// <summary>Holds other guidance back until the notices about items are over.</summary>
    public void registerGachaJewelGet()
    {
        static IEnumerable Steps()
        {
            // Both tests are needed: the queue can be empty while its last notice is still
            // playing.
            while (!Game.m_MainUI.m_itemDropGetEffect.empty() || Game.m_MainUI.m_itemDropGetEffect.isPlaying)
            {
                yield return null;
            }
        }

        // Earlier is 5 and Later is 20, so this wait comes before guidance such as the gacha
        // dialog.
        AddOnce(TagOf(Mode.GachaJewel), Guidance(Mode.GachaJewel, delay: 0, Steps()), RunOrder.Earlier);
    }

    public void registerPartyRecruitNavi(float delay, bool skip_icon_anim)
    {
        IEnumerable Steps()
        {
            setScreenMask(!skip_icon_anim);
            // Without an icon nothing would ever call finishEvent, so the steps end here.
            if (MenuNaviIcon.CreateIcon() is not { } icon)
            {
                yield break;
            }
            bool finished = false;
            m_gameObj = icon.Node;
            icon.iconSpriteName = "MENU_ICON_PARTY_WANTED";
            icon.SetNameSprite("RED_NAME_PARTY_WANTED");
            icon.finishEvent = () => finished = true;
            // The test for a live icon ends the wait if the icon is destroyed before it reports
            // its finish.
            while (!finished && icon.Live())
            {
                yield return null;
            }
        }

        AddOnce(TagOf(Mode.PartyRecruit), Guidance(Mode.PartyRecruit, delay, Steps()), RunOrder.Later);
    }

    public void registerViewCollectionItem(int collectionId, string title, string message, string linkId)
    {
        IEnumerable Steps()
        {
            // Waits until the field or the item window has control. If the quest guidance takes
            // over in the meantime, the item is dropped and not put off.
            while (Game.m_controlMode is not (GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_ITEM_WINDOW))
            {
                if (Game.m_controlMode == GameDataSet.CTRLMODE_QUEST_NAVI_UI)
                {
                    yield break;
                }
                yield return null;
            }
            // Leaves a second between the return of control and the sound with its window.
            foreach (object? frame in Seconds(1))
            {
                yield return frame;
            }
            PlaySE(PlaySE_ID.ItemDrop_4);
            Game.m_collectionWindow.openItemWindow(collectionId, title, message, linkId);
        }

        AddOnce(TagOf(Mode.ViewCollectionItem), Guidance(Mode.ViewCollectionItem, delay: 0, Steps()), RunOrder.MoreLater);
    }

    /// <summary>It shares its tag with the collection's item: only one of them waits at a time.</summary>
    public void registerSingleImageNavi(int[] naviIds)
    {
        const int AboveWindows = 200;
        IEnumerable Steps()
        {
            // Stricter than for a collection item: an open item window also keeps the pictures
            // waiting.
            while (Game.m_controlMode != GameDataSet.CTRLMODE_NORMAL)
            {
                if (Game.m_controlMode == GameDataSet.CTRLMODE_QUEST_NAVI_UI)
                {
                    yield break;
                }
                yield return null;
            }
            bool closed = false;
            Node? root = ZQUITools.OpenPrefab(null, Template.Find(SingleImageNaviControl.Path), once: true, addDepth: AboveWindows);
            SingleImageNaviControl? pictures = root?.Get<SingleImageNaviControl>();
            // The ids are copied into a new collection here, when the action runs; until then the
            // caller's array is the one in use, so it must not change.
            pictures?.Init([.. naviIds], () => closed = true);
            // A prefab or control that was not found leaves pictures null, which is not live, so
            // the steps end without waiting for the callback.
            while (!closed && pictures.Live())
            {
                yield return null;
            }
        }

        AddOnce(TagOf(Mode.ViewCollectionItem), Guidance(Mode.SingleImageNavi, delay: 0, Steps()), RunOrder.MoreLater);
    }
}

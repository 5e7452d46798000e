/*
 * Builds the card of one prize, with its picture, its name in the colour of the rarity, and a
 * short growth when it appears. Gacha2ResultWindow asks for the picture through FetchPicture while
 * the chest is still closed, creates the card when the chest opens, moves it through Place when
 * the screen changes, and removes it with Destroy.
 */
namespace yxMobile;

/// <summary>A prize that has jumped out of its chest, on paper of its own.</summary>
public sealed class Gacha2ItemFromChest
{
    private const int LargeSlot = 168, LargeWidth = 360, SmallSlot = 84, SmallWidth = 200;
    private const float FromSize = 0.2f;

    private readonly Node _node;

    /// <param name="isAlone">It has the whole screen.</param>
    public Gacha2ItemFromChest(Node parent, Vector2 place, Gacha2DataItem prize, int sexBit, bool isAlone, bool skipped)
    {
        Flow paper = Flow.ColumnOn(parent, $"Prize{parent.Children.Count}", isAlone ? Sizes.Wide : Sizes.Small)
            .On(Ground.Paper).Padded(Sizes.Base, isAlone ? Sizes.WindowInside : Sizes.Base).Holding(Pivot.Top).Wide(isAlone ? LargeWidth : SmallWidth);
        _node = paper.Node;
        Place = place;
        ItemSlot slot = paper.Slot("Icon", isAlone ? LargeSlot : SmallSlot);
        DownloadItemIcon.On(slot).SetItemSrcId(prize.itemSrcId, BodyOf(prize, sexBit), limitSexBit: 0, (int)GuiImageIndex.IMAGE_NO.IMAGE_USE_THUMBNAIL, "");
        var rarity = (ItemDataSet.RareNameId)prize.rareNameId;
        EquipThumbnail.ShowRarity(slot, rarity);
        Label m_name = paper.Text("Name", prize.name, isAlone ? TextStyle.Title : TextStyle.Small);
        m_name.Colour = EquipThumbnail.LookOf(rarity).OnPaper();
        if (!skipped)
        {
            // Begin is given only the end size; start and curve are set afterwards, so Restart
            // makes it run again from a fifth of the size.
            ScaleTween grow = ScaleTween.Begin(_node, Times.Reward, Vector3.One);
            (grow.From, grow.Curve) = (new(FromSize), Times.Overshoot);
            grow.Restart();
        }
    }

    public Vector2 Place
    {
        set => _node.LocalPosition = new(value, 0);
    }

    /// <summary>While its chest is still closed, so that the slot is not empty when it opens.</summary>
    public static void FetchPicture(Gacha2DataItem prize, int sexBit) => Game.m_thumbnailImage.downloadRequest(prize.itemSrcId, BodyOf(prize, sexBit), 0, "");

    public void Destroy() => Scene.Destroy(_node);

    /// <summary>
    /// FetchPicture and the constructor both go through here, so that the picture fetched early is
    /// the one the slot then asks for.
    /// </summary>
    private static int BodyOf(Gacha2DataItem prize, int sexBit) => prize.isNoUseSexBit ? 1 : sexBit;
}

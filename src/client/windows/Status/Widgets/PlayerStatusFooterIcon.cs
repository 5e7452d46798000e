/*
 * Pairs a footer button with its page and turns its status into a picture; the footer reads the
 * status back to find its selection.
 */
namespace yxMobile;

/// <summary>The icon of one page in a <see cref="PlayerStatusFooter"/>.</summary>
[Spare]
public sealed class PlayerStatusFooterIcon(Button button, PlayerStatusFooterIcon.FooterIndex index)
{
    public enum FooterIndex
    {
        /// <summary>
        /// PlayerStatusFooter uses these numbers as positions among its glyphs and icons, so the
        /// order must match there.
        /// </summary>
        Status1, Status2, Equip, Potential, Profile
    }

    public enum Status
    {
        Enable, Disable, Select
    }

    public int footerIndex => (int)index;

    public Status status
    {
        get;
        set
        {
            field = value;
            button.NormalSprite = button.Node.Get<Sprite>()!.SpriteName = value switch
            {
                Status.Select => "ItemFooterSelect",
                Status.Disable => "ItemFooterDisable",
                _ => "ItemFooterBase",
            };
        }
    }
}

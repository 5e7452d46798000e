/*
 * Wraps one button with a lock sign pinned to it, and reports presses together with its own id. It
 * takes no decision itself: PlayerStatusApproach works out an IconStatus and Show turns that into
 * visibility, usability and the lock.
 */
using static yxMobile.PlayerStatusApproach;

namespace yxMobile;

/// <summary>One button that does something with another player. It is hidden at first.</summary>
public sealed class PlayerStatusApproachItem
{
    private readonly Button _button;
    private readonly Label _opensAt;
    private readonly Flow m_lockObj;

    public PlayerStatusApproachItem(Flow row, ApproachId id, string title, string glyph, Action<ApproachId> pressed)
    {
        approachId = id;
        _button = row.Button($"{id}", title, ButtonKind.Plain, glyph);
        _button.OnClick.Add(() => pressed(id));
        m_lockObj = _button.Pinned(Pivot.Top).Row("Lock", Sizes.Hair);
        m_lockObj.Glyph("Sign", "glyph_lock", Tone.Title);
        _opensAt = m_lockObj.Text("Level", style: TextStyle.Small, tone: Tone.Title);
        Show(IconStatus.None);
    }

    public enum ApproachId
    {
        None, Party, Present, Trade, Friend, Block, Report, Unblock, Guild
    }

    public ApproachId approachId { get; }

    public void Show(IconStatus status)
    {
        _button.SetShown(status != IconStatus.None);
        // Only Enable can be pressed; Disable and Lock both leave the button visible but dead.
        _button.IsEnabled = status == IconStatus.Enable;
        m_lockObj.SetShown(status == IconStatus.Lock);
        if (status == IconStatus.Lock)
        {
            // PlayerStatusApproach gives Lock only for the party button, which is why the level is
            // that of PartyFinder. m_menuLimitInfo must be there by then.
            _opensAt.Text = Texts.MAIN_MENU_LEVEL.Replace("<LEVEL>", $"{Game.m_gameMenu.m_menuLimitInfo!.LevelThatOpens(MenuIds.PartyFinder)}");
        }
    }
}

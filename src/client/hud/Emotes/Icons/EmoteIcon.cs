/*
 * Draws one cell of an emote grid: slot, picture, two frames, name and corner marks. The owner
 * creates it, gives it an emote with SetEmoteData and switches the marks. Each icon checks for
 * itself in Frame whether it is the one pointed at, so no owner has to move the highlight. The
 * focus frame, the regist frame and the name depend on each other, which is why changes to them go
 * through EnableFrameAndName.
 */
namespace yxMobile;

/// <summary>One emote in a grid. It shows its name while it is pointed at, and marks for the favourites and the shortcuts.</summary>
public sealed class EmoteIcon : Behaviour
{
    public const int Size = 62;

    private const int PictureSize = 46, MarkSize = 18;

    private readonly DownloadEmoteIcon _picture;
    private readonly Sprite _focusFrame, _registFrame;
    private readonly Label _name;
    private readonly Node _favorite, _shortcut;
    private readonly ZQUIKeyNavigation _navigation;
    private Action<EmoteIcon>? _focusAction;

    private EmoteIcon(Flow cell)
    {
        // Layers upwards from here: slot 0, picture 1, its waiting sign 2, frames 3, name and
        // marks 4. A new part needs a depth that keeps this order.
        int depth = cell.Depth;
        Node node = cell.Wide(Size).High(Size).Node;
        Button = cell.Clickable();
        _navigation = node.Steered();
        _navigation.onFocusNavigate = OnFocus;
        node.Add("Slot").Sprite("slot", depth).At(0, 0, Size, Size);
        _picture = DownloadEmoteIcon.Create(node, PictureSize, depth + 1);
        _focusFrame = Frame("FocusFrame", Tones.Paper);
        _registFrame = Frame("RegistFrame", Tones.Yes);
        _name = node.Text("Name", "", TextStyle.Tiny, Tones.OnInk.Main, 0, Sizes.Base - Size / 2, depth: depth + 4).Outlined();
        _name.Within(Size + Sizes.Hair).Overflow = Overflow.Shrink;
        (_name.UseCodes, _name.Align, _name.Node.Active) = (false, Align.Centre, false);
        _favorite = Mark("Favorite", "glyph_star", Tones.Reward, -1);
        _shortcut = Mark("Shortcut", "glyph_flash", Tones.Yes, 1);

        Sprite Frame(string name, Colour colour)
        {
            Sprite frame = node.Add(name).Sprite("slot_rarity", depth + 3).At(0, 0, Size, Size);
            (frame.Colour, frame.Node.Active) = (colour, false);
            return frame;
        }

        Node Mark(string name, string glyph, Colour colour, int side)
        {
            // (62 - 18) / 2 - 2 = 20. At 22 the mark would touch the edge of the cell, so 2 are
            // left as a gap; side -1 or 1 puts it at x -20 or 20.
            const int FromMiddle = (Size - MarkSize) / 2 - 2;
            Sprite mark = node.Add(name).Sprite(glyph, depth + 4).At(side * FromMiddle, FromMiddle, MarkSize, MarkSize);
            (mark.Colour, mark.Node.Active) = (colour, false);
            return mark.Node;
        }
    }

    public Button Button { get; }

    public EmoteData? m_EmoteData { get; private set; }

    /// <summary>Makes an empty flow an icon.</summary>
    public static EmoteIcon Create(Flow cell) => cell.Node.Add(new EmoteIcon(cell));

    /// <param name="focusAction">Null keeps the one before.</param>
    public void SetEmoteData(EmoteData emoteData, Action<EmoteIcon>? focusAction)
    {
        (m_EmoteData, _name.Text) = (emoteData, emoteData.Name);
        _focusAction = focusAction ?? _focusAction;
        // An emote that the game does not know, such as the record made for an empty slot, gets
        // the default picture and starts no download for its id.
        if (Game.GetEmoteData(emoteData.EmoteId) is null)
        {
            _picture.SetDefaultIcon();
        }
        else
        {
            SetIcon(emoteData.EmoteId);
        }
    }

    /// <summary>
    /// Without force, filling the grid again with the same emote does not restart its picture.
    /// </summary>
    public void SetIcon(int emoteId) => _picture.SetEmoteId(emoteId, force: false);

    public void SetFocus() => _navigation.SetFocus();

    public void SetConstraintRoot(Node? root) => _navigation.constraintRoot = root;

    /// <summary>It is the emote that is being put into a slot.</summary>
    public void SetRegist(bool isRegist)
    {
        _registFrame.Node.Active = isRegist;
        // Passes the focus state on unchanged, just to work out the name again. Switched off on an
        // icon without the focus frame, this hides the name too.
        EnableFrameAndName(_focusFrame.Node.Active);
    }

    public void SetFavorite(bool isFavorite) => _favorite.Active = isFavorite;

    public void SetShortCut(bool isShortCut) => _shortcut.Active = isShortCut;

    public void EnableFrameAndName(bool enable)
    {
        _focusFrame.Node.Active = enable;
        // The name also stays while the emote is being put into a slot, even when another icon is
        // pointed at.
        _name.Node.Active = enable || _registFrame.Node.Active;
    }

    /// <summary>The frame stays on the icon that was pointed at last. Both frames blink by one clock.</summary>
    protected override void Frame()
    {
        // The pointer goes before the key selection; the selection counts only when no icon is
        // under the pointer.
        EmoteIcon? pointedAt = EventCamera.Hovered?.Get<EmoteIcon>() ?? EventCamera.Selected?.Get<EmoteIcon>();
        if (pointedAt is not null)
        {
            // Runs in each icon, so the one that was left switches itself off while the new one
            // switches itself on.
            EnableFrameAndName(pointedAt == this);
        }
        // The name is on whenever either frame is, so this one test covers both.
        if (_name.Node.Active)
        {
            // The cosine runs from 1 to -1, so the alpha swings between 1.0 and 0.4, once per
            // FocusBreath.
            _focusFrame.Alpha = _registFrame.Alpha = 0.7f + 0.3f * (float)Math.Cos(FrameTime.RealNow / Times.FocusBreath * Math.Tau);
        }
    }

    /// <summary>
    /// Passes the icon on for either value of the flag. Until SetEmoteData has been given an
    /// action, this does nothing.
    /// </summary>
    private void OnFocus(bool isFocus) => _focusAction?.Invoke(this);
}

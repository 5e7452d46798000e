/*
 * Shows the icon for an emote id, from the atlas if it has the sprite, else from the image cache.
 * SetEmoteId only resets the state; Frame then calls LoadIcon, which polls the cache until the
 * texture is there. m_loading says that a picture is still wanted, m_requested that the cache has
 * the image or is fetching it.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>The picture of an emote: a sprite of the atlas where there is one, else a download. The image cache owns what it downloads.</summary>
public sealed class DownloadEmoteIcon : Behaviour
{
    public const string DEFAULT_EMOTE_SPRITE_NAME = "emote_icon_000000";

    private readonly Picture _texture;
    private readonly Sprite _sprite, _noImage;
    private readonly Node _waiting;
    private int m_emoteId;
    private bool m_loading = true, m_requested;

    private DownloadEmoteIcon(Node node, int size, int depth)
    {
        _sprite = node.Add("Sprite").Sprite("", depth).At(0, 0, size, size);
        _texture = node.Add("Texture").Picture(null, depth).At(0, 0, size, size);
        _noImage = node.Add("NoImage").Sprite("glyph_image", depth).At(0, 0, size / 2, size / 2);
        _noImage.Colour = Tones.Disabled;
        _waiting = node.Add("Loading");
        _waiting.Waiting(depth: depth + 1);
        _texture.Node.Active = false;
        ShowWaiting(false);
    }

    public static DownloadEmoteIcon Create(Node parent, int size, int depth)
    {
        Node node = parent.Add("EmotePicture");
        return node.Add(new DownloadEmoteIcon(node, size, depth));
    }

    /// <param name="force">Starts over also for the emote that it shows already.</param>
    public void SetEmoteId(int emoteId, bool force)
    {
        // The same id without force changes nothing, so a running download or a finished picture
        // is kept.
        bool changed = force || emoteId != m_emoteId;
        m_emoteId = emoteId;
        if (changed && !ShowSprite(string.Create(CultureInfo.InvariantCulture, $"emote_icon_{emoteId}")))
        {
            (m_loading, m_requested, _texture.Texture) = (true, false, null);
            // Nothing is requested yet: the next LoadIcon does that, since m_loading is now true
            // and m_requested false.
            _sprite.Node.Active = _texture.Node.Active = _waiting.Active = false;
        }
    }

    public void SetDefaultIcon()
    {
        // Id 0 keeps LoadIcon from asking the cache, and makes a later call with a real id count
        // as a change.
        m_emoteId = 0;
        ShowSprite(DEFAULT_EMOTE_SPRITE_NAME);
    }

    public void LoadIcon()
    {
        // While there is no cache, m_loading stays true and the next frame tries again.
        if (!m_loading || m_emoteId == 0 || Game.m_emoteIconImage is not { } cache)
        {
            return;
        }
        _sprite.Node.Active = false;
        if (!m_requested)
        {
            cache.downloadRequest(m_emoteId);
            // Stays false if the cache neither holds the image nor is fetching it, and then the
            // next frame asks again. An image that is already cached is therefore shown one call
            // later, by the other branch.
            m_requested = cache.isImageData(m_emoteId) || cache.isDownloadRequesting(m_emoteId);
            ShowWaiting(true);
        }
        else if (cache.getImageData(m_emoteId) is { isTexture: true } image)
        {
            (_texture.Texture, _texture.Node.Active, m_loading) = (image.texture, true, false);
            ShowWaiting(false);
        }
    }

    protected override void Frame() => LoadIcon();

    /// <summary>
    /// Only lets go of the reference; the texture itself belongs to the cache.
    /// </summary>
    protected override void Destroyed() => _texture.Texture = null;

    private bool ShowSprite(string name)
    {
        // Tested before anything is changed, so on false the caller finds the old state and can
        // set up the download. Id 42 is looked up as "emote_icon_42", without leading zeros.
        if ((_sprite.Atlas ?? Atlas.Default)?.Shown.Find(name) is null)
        {
            return false;
        }
        (_sprite.SpriteName, _sprite.Node.Active, _texture.Node.Active, m_loading) = (name, true, false, false);
        ShowWaiting(false);
        return true;
    }

    private void ShowWaiting(bool waits) => _noImage.Node.Active = _waiting.Active = waits;
}

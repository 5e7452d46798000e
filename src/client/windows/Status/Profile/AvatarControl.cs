/*
 * Shows one of three things in the same place: a loading sign, a downloaded picture, or a face
 * chosen by sex. load asks Contents for the picture and passes this object as the observer, so the
 * answer comes back through getContent, while GiveUp ends a request that stays without one.
 * m_requestKey links these steps, because load does nothing while it is not 0. Each path ends in
 * ShowState, which picks the one thing to show from the loading flag and _image.
 */
namespace yxMobile;

/// <summary>A player's picture from the portal; until it has come, or without one, a face by sex.</summary>
public sealed class AvatarControl : Behaviour, IGetContentManagerObserver
{
    private const int Size = 48, ImageContent = 1;

    private readonly Sprite m_defaultTexture, m_loadingObj;
    private readonly Picture m_texture;
    private readonly AnswerWait _answer = new();

    /// <summary>0 while a picture can be asked for: none is under way, and none has just come.</summary>
    private int m_requestKey;
    private Texture? _image;

    private AvatarControl(Flow pile)
    {
        m_defaultTexture = pile.Glyph("Default", "glyph_face-man", Tone.Second, Size);
        m_texture = pile.Picture("Image", null, Size, Size);
        m_loadingObj = pile.Glyph("Loading", "glyph_dots-horizontal", Tone.Second, Size);
        ShowState(loads: false);
    }

    public static AvatarControl Create(Flow parent)
    {
        Flow pile = parent.Pile("Avatar");
        return pile.Node.Add(new AvatarControl(pile));
    }

    public void load(int sex, string url)
    {
        if (m_requestKey != 0)
        {
            return;
        }
        m_defaultTexture.SpriteName = sex != 0 ? "glyph_face-woman" : "glyph_face-man";
        // An empty url asks for nothing and gives key 0, so no wait begins and the loading sign
        // stays hidden.
        m_requestKey = url.Length > 0 ? Contents.getContent(url, ImageContent, id: 0, param: 0, this) : 0;
        if (m_requestKey != 0)
        {
            _answer.Begin(GiveUp);
        }
        ShowState(loads: m_requestKey != 0);
    }

    public void getContent(int key, int resultCode, int type, int id, int param, string uri, int mimeType, byte[]? data)
    {
        // The answer can come after this object has gone, and then no widget may be touched.
        if (!this.Live())
        {
            return;
        }
        if (resultCode == 0 && mimeType == (int)GetContentManager.MimeType.Png && data is not null && Texture.DecodeLater(data) is { } image)
        {
            // The old texture is owned here and is destroyed before the field takes the new one.
            // This branch leaves key and wait as they are, so load keeps returning early until
            // GiveUp or a failed answer sets the key to 0.
            Scene.Destroy(_image);
            m_texture.Texture = _image = image;
        }
        else
        {
            _answer.End();
            m_requestKey = 0;
        }
        ShowState(loads: false);
    }

    protected override void Destroyed()
    {
        // Withdraws the request first, so that Contents is not left with an observer that is being
        // destroyed.
        cancel();
        Scene.Destroy(_image);
    }

    private void GiveUp()
    {
        cancel();
        ShowState(loads: false);
    }

    private void cancel()
    {
        _answer.End();
        if (m_requestKey != 0)
        {
            Contents.cancelContent(m_requestKey);
            m_requestKey = 0;
        }
    }

    private void ShowState(bool loads)
    {
        m_loadingObj.SetShown(loads);
        m_texture.SetShown(!loads && _image is not null);
        m_defaultTexture.SetShown(!loads && _image is null);
    }
}

/*
 * Swaps the main texture of the board's first material. ProceedPicture compares the wanted address
 * with the last one asked for, sends a request when they differ and passes a decoded answer to
 * SetStill. ShowStill and ShowFilm do the swapping; whichever code touches the material first
 * saves its texture in m_originalTexture, to which the board returns without a still.
 */
namespace yxMobile;

/// <summary>What the board shows: its own picture, one from the server, or the video.</summary>
public sealed partial class SignagePlayerController
{
    private string m_currentDefaultImageUrl = "";

    /// <summary>The material's before the first picture came.</summary>
    private Texture? m_originalTexture;

    private WebRequest? _picture;

    /// <summary>The picture from the server; it belongs to the board.</summary>
    private Texture? _still;

    private Material? Screen => Node.Get<Renderer>()?.Own is [{ } material, ..] ? material : null;

    private void ProceedPicture()
    {
        if (m_defaultImageUrl != m_currentDefaultImageUrl)
        {
            // Noted before the answer comes, so a failed address is not asked for again in each
            // frame; the picture shown before then stays.
            m_currentDefaultImageUrl = m_defaultImageUrl;
            _picture?.Dispose();
            _picture = m_defaultImageUrl.Length > 0 ? WebRequest.ForPicture(m_defaultImageUrl) : null;
            _picture?.Send();
            if (_picture is null)
            {
                SetStill(null);
            }
        }
        if (_picture is not { IsDone: true } answer)
        {
            return;
        }
        _picture = null;
        if (answer.Error is null && Texture.DecodeLater(answer.Bytes) is { } picture)
        {
            SetStill(picture);
        }
        else
        {
            Log.Warning($"{answer.Url}:{answer.Error ?? "no picture"}");
        }
        answer.Dispose();
    }

    /// <param name="picture">Null for the board's own.</param>
    private void SetStill(Texture? picture)
    {
        if (Screen is { } screen)
        {
            m_originalTexture ??= screen.MainTexture;
            Texture? old = _still;
            _still = picture;
            ShowStill();
            // Only now, when the material no longer shows it.
            Scene.Destroy(old);
        }
    }

    private void ShowStill()
    {
        if (Screen is { } screen)
        {
            m_originalTexture ??= screen.MainTexture;
            screen.MainTexture = _still ?? m_originalTexture;
        }
    }

    private void ShowFilm()
    {
        // Comes after ProceedPicture in the board's Frame, so the film covers a still that arrived
        // in the same frame.
        if (m_video.IsPrepared && m_video.Output is { } film && Screen is { } screen)
        {
            m_originalTexture ??= screen.MainTexture;
            screen.MainTexture = film;
        }
    }
}

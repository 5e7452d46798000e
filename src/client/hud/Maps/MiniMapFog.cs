/*
 * Paints the stage's fog into a texture of 64 × 64 pixels and shows it in the Picture on the same
 * node, which must exist. Follow compares the stage with what it painted last and redraws the
 * whole texture only after a change or while parts of the fog are lifting.
 */
namespace yxMobile;

/// <summary>The haze over the parts of the map where the player has not been: a picture with one pixel for each cell, which filtering softens.</summary>
public sealed class MiniMapFog : Behaviour
{
    private const int Side = MapWindow.GridCells, BytesPerPixel = 4;
    private const float Thickness = 0.55f;

    private readonly byte[] _pixels = new byte[Side * Side * BytesPerPixel];
    private Texture? _texture;
    private short[]? _shownMask;
    private byte[]? _shownOpen;
    private int _shownPercent;
    private bool _wasLifting;

    public void Follow(StageAdapter stage)
    {
        bool lifts = stage.m_mmMaskAnimInfoMap.Count > 0;
        // The arrays are compared by reference, not by content. _wasLifting brings one more
        // painting after the last animation has ended, so that its final state shows.
        if (!lifts && !_wasLifting && stage.m_mmMaskData == _shownMask && stage.m_mmMaskOpenData == _shownOpen
            && stage.getMaskOpenPercent() == _shownPercent)
        {
            return;
        }
        _wasLifting = lifts;
        _shownMask = stage.m_mmMaskData;
        _shownOpen = stage.m_mmMaskOpenData;
        _shownPercent = stage.getMaskOpenPercent();
        Colour colour = stage.m_mmMaskType switch
        {
            StageAdapter.MINIMAP_MASK_TYPE_DARKMIST => Tones.Map.DarkMist,
            StageAdapter.MINIMAP_MASK_TYPE_PANEL => Tones.Paper,
            _ => Tones.Map.Cloud,
        };
        for (int cell = 0; cell < Side * Side; cell++)
        {
            (int row, int x) = Math.DivRem(cell, Side);
            // Full fog of 1 gets an opacity of 0.55. Cell 3 of row 2 is number 131 and starts at
            // byte 524.
            BitConverter.TryWriteBytes(_pixels.AsSpan(cell * BytesPerPixel), colour.WithAlpha(stage.FogAt(x, row) * Thickness).ToRgba32());
        }
        _texture ??= new(Side, Side) { Wrap = TextureWrap.Clamp };
        _texture.Write(0, 0, Side, Side, _pixels);
        Picture picture = Node.Get<Picture>()!;
        (picture.Texture, picture.Enabled) = (_texture, true);
    }

    protected override void Destroyed() => Scene.Destroy(_texture);
}

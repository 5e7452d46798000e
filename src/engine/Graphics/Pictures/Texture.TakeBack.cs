using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Pictures outlive a window: the card holds their only copy.</summary>
public sealed partial class Texture
{
    private static readonly ConditionalWeakTable<Texture, object?> s_onlyOnCard = [];

    /// <summary>Brings all pixels back into main memory before the context goes, so that the next window can upload them again.</summary>
    internal static unsafe void TakeBack(GL gl)
    {
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        foreach ((Texture texture, _) in s_onlyOnCard)
        {
            if (texture._handle != 0 && texture._generation == Gpu.Generation)
            {
                (texture._pixels, texture._borrows) = (new byte[texture.Width * texture.Height * (int)texture.Format], false);
                gl.BindTexture(TextureTarget.Texture2D, texture._handle);
                fixed (byte* p = texture._pixels)
                {
                    gl.GetTexImage(TextureTarget.Texture2D, 0, FormatOf((int)texture.Format), PixelType.UnsignedByte, p);
                }
            }
        }
        s_onlyOnCard.Clear();
    }
}

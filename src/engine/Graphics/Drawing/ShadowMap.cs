/*
 * Draws the depth of everything that casts a shadow, as seen from the sun, into a square texture
 * for the surfaces to compare with. SceneRenderer.Begin calls Update before a camera draws: it
 * readies the texture through Make, lays an orthographic view around the focus, gathers the
 * casters and draws them only if the pass changed or the texture is new. Cameras then read Area,
 * Matrix and PixelSize, and call Bind when Area is not empty.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>What the sun sees around <see cref="SceneLight.ShadowFocus"/>. It is drawn again only when something in it moved.</summary>
internal sealed class ShadowMap
{
    /// <summary>A share of the range.</summary>
    private const float Depth = 0.006f;

    private readonly DrawPass _pass = new();
    private uint _texture, _frame;
    private int _generation, _size;

    /// <summary>Empty when there are no shadows.</summary>
    public Bounds Area { get; private set; } = Bounds.Empty;

    /// <summary>From the world into the map, 0 to 1.</summary>
    public Matrix4x4 Matrix { get; private set; }

    /// <summary>
    /// One pixel as a share of the map, such as 1/2048. The Max avoids a division by zero before
    /// the first Make.
    /// </summary>
    public float PixelSize => 1f / Math.Max(1, _size);

    public void Update(GL gl, FloatBuffer bones, long round)
    {
        // Emptied first, so that leaving early below means no shadows in this round.
        Area = Bounds.Empty;
        if (!SceneLook.HasShadows || SceneLight.ShadowFocus is not { } focus)
        {
            return;
        }
        // On a machine that is not fine, a map of 2048 becomes 1024. A new texture holds nothing
        // usable and must be drawn even if no caster moved.
        bool isNew = Make(gl, SceneRenderer.IsFine ? SceneLook.ShadowMapSize : SceneLook.ShadowMapSize / 2);
        float range = SceneLook.ShadowRange;
        Vector3 forward = -SceneLight.SunFrom;
        // With the sun almost straight above or below, the cross product with Y would shrink
        // towards zero and give no usable direction, so Z takes its place.
        Vector3 right = Vector3.Normalize(Vector3.Cross(Math.Abs(forward.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY, forward));
        Vector3 up = Vector3.Cross(forward, right);

        // Steps of whole pixels: otherwise the edges of still shadows would swim when the focus moves.
        float pixel = 2 * range / _size;
        // With a range of 50 and 2000 pixels, a pixel is 0.05 units; a focus at 1.23 along right
        // is taken as 1.2, and the map stays put until the focus crosses the next step.
        float x = MathF.Floor(Vector3.Dot(focus, right) / pixel) * pixel, y = MathF.Floor(Vector3.Dot(focus, up) / pixel) * pixel;
        // Steps of 64 keep the depth part of the matrix the same through small moves as well.
        float z = MathF.Floor(Vector3.Dot(focus, forward) / 64) * 64, depth = range * 2;
        var view = new Matrix4x4(
            right.X, up.X, forward.X, 0, right.Y, up.Y, forward.Y, 0, right.Z, up.Z, forward.Z, 0, -x, -y, -z, 1);
        Matrix4x4 matrix = view * Matrix4x4.CreateScale(1 / range, 1 / range, 1 / depth);
        // Moves clip space, -1 to 1, to 0 to 1 for all three axes, as needed to look up the
        // texture and compare depth.
        Matrix = matrix * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f);
        Area = new(focus - new Vector3(range), focus + new Vector3(range));

        _pass.Clear();
        var frustum = new Frustum(matrix);
        var context = new GatherContext { Pass = _pass, Bones = bones, Round = round, Eye = focus, Forward = forward, ShadowArea = Bounds.Empty };
        // GatherOrTurnOff can turn a renderer off. Counting down keeps the index valid if the list
        // loses that entry.
        for (int i = Renderer.AllOn.Count - 1; i >= 0; i--)
        {
            Renderer renderer = Renderer.AllOn[i];
            // Renderers with OnlyShadow are let in here, though cameras skip them.
            if (renderer.Shadow != ShadowMode.Off && !renderer.ShadowPaused && !renderer.OnDemand && frustum.Sees(renderer.Bounds))
            {
                renderer.GatherOrTurnOff(context);
            }
        }
        // A little farther from the sun than they are: far forms stand for the casters, and their corners must not show through.
        matrix.M43 += range * Depth / depth;
        // As depth is twice the range, the shift is 0.003 in clip space for any range; with a
        // range of 50 that is 0.3 units. Matrix was stored before it, so only the casters are
        // shifted and not the lookup.
        var block = new SceneBlock { ViewProjection = matrix };
        // Prepare stands first so that it also runs for a new map; the other way round, && would
        // skip it and the pass would be drawn unprepared.
        if (!_pass.Prepare(gl, ref block, bones) && !isNew)
        {
            return;
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        gl.Viewport(0, 0, (uint)_size, (uint)_size);
        // A scissor or depth mask left from other drawing would keep the clear from reaching the
        // whole map.
        gl.Disable(EnableCap.ScissorTest);
        gl.DepthMask(true);
        gl.ClearDepth(1);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        _pass.DrawSolid(gl, default, SurfaceKind.Shadow);
    }

    public void Bind(GL gl)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + SurfaceProgram.ShadowUnit);
        gl.BindTexture(TextureTarget.Texture2D, _texture);
    }

    /// <returns>Whether it is empty now.</returns>
    private unsafe bool Make(GL gl, int size)
    {
        if (_generation == Gpu.Generation && _size == size)
        {
            return false;
        }
        // Names from an earlier generation belong to a context that is gone; deleting them now
        // could hit other objects with the same numbers.
        if (_generation == Gpu.Generation)
        {
            gl.DeleteTexture(_texture);
            gl.DeleteFramebuffer(_frame);
        }
        (_generation, _size) = (Gpu.Generation, size);
        _texture = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0 + SurfaceProgram.ShadowUnit);
        gl.BindTexture(TextureTarget.Texture2D, _texture);
        // Null only reserves the memory; the content is undefined until Update draws.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0, PixelFormat.DepthComponent,
            PixelType.UnsignedInt, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        // Reading the texture now gives the result of a comparison, 1 where the given depth is at
        // most the stored one, instead of the depth itself.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)GLEnum.Lequal);
        _frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, _texture, 0);
        // The frame has no colour attached, so drawing and reading of colour are turned off.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        return true;
    }
}

/*
 * Uploads a gathered frame into one vertex buffer and turns each batch of quads into one indexed
 * draw call, in the frame's order. Draw lets Prepare build the GL objects when the context is new,
 * sets the state and walks the batches. Batches with models go to the scene renderer, after which
 * state and program are set again. The static buffers serve all cameras, so each Draw replaces the
 * vertices of the one before.
 */
using Silk.NET.OpenGL;

namespace Widgets;

/// <summary>The buffers with which all cameras draw the interface. Main thread.</summary>
internal static unsafe class UiDevice
{
    /// <summary>
    /// The context that the two names below belong to; a different one leads to Prepare.
    /// </summary>
    private static GL? s_of;
    private static uint s_arrays, s_vertices;

    public static void Draw(GL gl, Camera camera, UiFrame frame)
    {
        if (s_of != gl)
        {
            Prepare(gl);
        }
        var size = new Vector2(camera.PixelWidth, camera.PixelHeight);
        // Viewport is a share of the target: X 0.5 on a width of 1920 gives 960.
        var corner = new Vector2(camera.Viewport.X * (camera.Target?.Width ?? Screen.Width), camera.Viewport.Y * (camera.Target?.Height ?? Screen.Height));
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, s_vertices);
        fixed (UiVertex* first = frame.Vertices)
        {
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(frame.QuadCount * 4 * sizeof(UiVertex)), first, BufferUsageARB.StreamDraw);
        }
        DrawStats.Upload(frame.QuadCount * 4 * sizeof(UiVertex));
        SetState(gl);
        UiProgram? program = null;
        Span<uint> handles = stackalloc uint[UiBatch.MostTextures];
        ClipSet? clip = null;
        for (int i = 0; i < frame.BatchCount; i++)
        {
            UiBatch batch = frame[i];
            if (batch.Models.Count > 0)
            {
                DrawModels(gl, camera, batch.Models);
                // The scene renderer may leave another program in use, so the next batch must call
                // Use again.
                program = null;
                continue;
            }
            UiProgram wanted = UiProgram.For(gl, batch);
            if (program != wanted)
            {
                program = wanted;
                program.Use(size, corner);
                // The cuts are uniforms of the program, so even an unchanged clip must be sent
                // again.
                clip = null;
            }
            if (clip != batch.Clip)
            {
                clip = batch.Clip!;
                program.Cut(clip, corner);
            }
            for (int t = 0; t < batch.TextureCount; t++)
            {
                handles[t] = batch.Textures[t]!.Handle; // may upload, which binds it to the place that is active now
            }
            for (int t = 0; t < batch.TextureCount; t++)
            {
                gl.ActiveTexture(TextureUnit.Texture0 + t);
                gl.BindTexture(TextureTarget.Texture2D, handles[t]);
            }
            // Indices count from the batch's own first vertex, which keeps them within 16 bits: 3
            // quads from quad 20000 on read 18 indices with base vertex 80000.
            gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)batch.QuadCount * 6, DrawElementsType.UnsignedShort, null, batch.FirstQuad * 4);
            DrawStats.Draw(batch.QuadCount * 2, batch.End);
        }
        gl.Disable(EnableCap.ScissorTest);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindVertexArray(0);
    }

    private static void DrawModels(GL gl, Camera camera, List<Renderer> models)
    {
        gl.ActiveTexture(TextureUnit.Texture0);
        // Unbound so that an element buffer bound while models are drawn does not end up in this
        // vertex array.
        gl.BindVertexArray(0);
        SceneRenderer.Draw(camera, models);
        SetState(gl);
    }

    private static void SetState(GL gl)
    {
        gl.BindVertexArray(s_arrays);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.StencilTest);
        gl.DepthMask(false);
        gl.ColorMask(true, true, true, true);
        gl.Enable(EnableCap.Blend);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        // Colours count as already multiplied by alpha: at a source alpha of 0.25 the source is
        // added in full to 0.75 of what lies below.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Enable(EnableCap.ScissorTest);
    }

    private static void Prepare(GL gl)
    {
        s_of = gl;
        s_arrays = gl.GenVertexArray();
        s_vertices = gl.GenBuffer();
        gl.BindVertexArray(s_arrays);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, s_vertices);
        uint stride = (uint)sizeof(UiVertex);
        for (uint i = 0; i < 4; i++)
        {
            gl.EnableVertexAttribArray(i);
        }
        // The offsets follow the field order of UiVertex: 12 bytes of place, 8 of uv, 4 of colour,
        // 4 of look. Look stays an integer because the shader takes it apart by bits.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, stride, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)20);
        gl.VertexAttribIPointer(3, 1, VertexAttribIType.UnsignedInt, stride, (void*)24);
        ushort[] indices = new ushort[UiFrame.MostQuads * 6];
        for (int quad = 0; quad < UiFrame.MostQuads; quad++)
        {
            ReadOnlySpan<byte> corners = [0, 1, 2, 0, 2, 3];
            for (int i = 0; i < 6; i++)
            {
                // Quad 1 becomes 4, 5, 6, 4, 6, 7; the last quad, 16383, ends at 65535, the
                // largest ushort.
                indices[quad * 6 + i] = (ushort)(quad * 4 + corners[i]);
            }
        }
        // The vertex array remembers this binding, so it must be made while s_arrays is bound.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        fixed (ushort* first = indices)
        {
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indices.Length * sizeof(ushort)), first, BufferUsageARB.StaticDraw);
        }
        gl.BindVertexArray(0);
    }
}

using Silk.NET.OpenGL;

namespace Widgets;

/// <summary>The shader and the buffers with which all cameras draw the interface. Main thread.</summary>
internal static unsafe class UiDevice
{
    private const string VertexSource = """
        #version 330 core
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 colour;
        layout(location = 3) in uint look;
        uniform vec2 perPixel;
        out vec2 at;
        out vec4 tint;
        flat out uint texture_;
        flat out uint kind;
        void main()
        {
            at = uv;
            tint = colour;
            texture_ = look & 255u;
            kind = look >> 8;
            gl_Position = vec4(place.xy * perPixel - place.z, 0, place.z);
        }
        """;

    private const string FragmentSource = """
        #version 330 core
        in vec2 at;
        in vec4 tint;
        flat in uint texture_;
        flat in uint kind;
        uniform sampler2D textures[8];
        uniform int cuts;
        uniform vec2 corner;
        uniform vec4 toBox[3];
        uniform vec4 boxes[3]; // origin, steepness
        out vec4 colour;
        vec2 right, up; // how far the texture moves from pixel to pixel

        // Takes smaller pictures by the direction that shrinks less: the strips of a sliced sprite shrink in one direction only and stay sharp.
        vec4 sharp(sampler2D picture)
        {
            vec2 size = vec2(textureSize(picture, 0));
            float step = min(length(right * size), length(up * size));
            return textureLod(picture, at, max(log2(max(step, 1e-6)) - 0.5, 0.0));
        }

        vec4 read()
        {
            switch (texture_)
            {
                case 0u: return sharp(textures[0]);
                case 1u: return sharp(textures[1]);
                case 2u: return sharp(textures[2]);
                case 3u: return sharp(textures[3]);
                case 4u: return sharp(textures[4]);
                case 5u: return sharp(textures[5]);
                case 6u: return sharp(textures[6]);
                default: return sharp(textures[7]);
            }
        }

        void main()
        {
            colour = tint;
            right = dFdx(at);
            up = dFdy(at);
            if (kind == 0u)
            {
                colour *= read();
            }
            else if (kind == 1u)
            {
                colour *= read().r;
            }
            else if (kind == 2u)
            {
                vec4 c = read();
                colour *= vec4(c.rgb * c.a, c.a);
            }
            for (int i = 0; i < cuts; i++)
            {
                vec2 p = gl_FragCoord.xy - corner - boxes[i].xy;
                p = vec2(dot(toBox[i].xy, p), dot(toBox[i].zw, p));
                vec2 inside = clamp((1.0 - abs(p)) * boxes[i].zw, 0.0, 1.0);
                colour *= inside.x * inside.y;
            }
        }
        """;

    private static GL? s_of;
    private static GpuProgram? s_program;
    private static uint s_arrays, s_vertices;

    public static void Draw(GL gl, Camera camera, UiFrame frame)
    {
        if (s_of != gl)
        {
            Prepare(gl);
        }
        var size = new Vector2(camera.PixelWidth, camera.PixelHeight);
        var corner = new Vector2(camera.Viewport.X * (camera.Target?.Width ?? Screen.Width), camera.Viewport.Y * (camera.Target?.Height ?? Screen.Height));
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, s_vertices);
        fixed (UiVertex* first = frame.Vertices)
        {
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(frame.QuadCount * 4 * sizeof(UiVertex)), first, BufferUsageARB.StreamDraw);
        }
        DrawStats.Upload(frame.QuadCount * 4 * sizeof(UiVertex));
        SetState(gl);
        gl.Uniform2(s_program!.Place("perPixel"), 2 / size.X, 2 / size.Y);
        gl.Uniform2(s_program.Place("corner"), corner.X, corner.Y);
        Span<uint> handles = stackalloc uint[UiBatch.MostTextures];
        ClipSet? clip = null;
        for (int i = 0; i < frame.BatchCount; i++)
        {
            UiBatch batch = frame[i];
            if (batch.Models.Count > 0)
            {
                gl.ActiveTexture(TextureUnit.Texture0);
                gl.BindVertexArray(0);
                SceneRenderer.Draw(camera, batch.Models);
                SetState(gl);
                clip = null;
                continue;
            }
            if (clip != batch.Clip)
            {
                clip = batch.Clip!;
                SetClip(gl, clip, corner);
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
            gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)batch.QuadCount * 6, DrawElementsType.UnsignedShort, null, batch.FirstQuad * 4);
            DrawStats.Draw(batch.QuadCount * 2, batch.End);
        }
        gl.Disable(EnableCap.ScissorTest);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindVertexArray(0);
    }

    private static void SetState(GL gl)
    {
        s_program!.Use();
        gl.BindVertexArray(s_arrays);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.StencilTest);
        gl.DepthMask(false);
        gl.ColorMask(true, true, true, true);
        gl.Enable(EnableCap.Blend);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Enable(EnableCap.ScissorTest);
    }

    private static void SetClip(GL gl, ClipSet clip, Vector2 corner)
    {
        Vector2 min = corner + clip.Min, max = corner + clip.Max;
        int left = (int)MathF.Floor(min.X), bottom = (int)MathF.Floor(min.Y);
        gl.Scissor(left, bottom, (uint)Math.Max(0, (int)MathF.Ceiling(max.X) - left), (uint)Math.Max(0, (int)MathF.Ceiling(max.Y) - bottom));
        ReadOnlySpan<ClipCut> cuts = clip.Cuts;
        gl.Uniform1(s_program!.Place("cuts"), cuts.Length);
        if (cuts.Length == 0)
        {
            return;
        }
        Span<float> toBox = stackalloc float[4 * ClipSet.MostCuts], boxes = stackalloc float[4 * ClipSet.MostCuts];
        for (int i = 0; i < cuts.Length; i++)
        {
            cuts[i].ToBox.CopyTo(toBox[(i * 4)..]);
            cuts[i].Origin.CopyTo(boxes[(i * 4)..]);
            cuts[i].Steepness.CopyTo(boxes[(i * 4 + 2)..]);
        }
        gl.Uniform4(s_program.Place("toBox"), (uint)cuts.Length, toBox);
        gl.Uniform4(s_program.Place("boxes"), (uint)cuts.Length, boxes);
    }

    private static void Prepare(GL gl)
    {
        s_of = gl;
        s_program = new GpuProgram("interface", VertexSource, FragmentSource);
        s_program.Use();
        for (int i = 0; i < UiBatch.MostTextures; i++)
        {
            gl.Uniform1(s_program.Place($"textures[{i}]"), i);
        }
        s_arrays = gl.GenVertexArray();
        s_vertices = gl.GenBuffer();
        gl.BindVertexArray(s_arrays);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, s_vertices);
        uint stride = (uint)sizeof(UiVertex);
        for (uint i = 0; i < 4; i++)
        {
            gl.EnableVertexAttribArray(i);
        }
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
                indices[quad * 6 + i] = (ushort)(quad * 4 + corners[i]);
            }
        }
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        fixed (ushort* first = indices)
        {
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indices.Length * sizeof(ushort)), first, BufferUsageARB.StaticDraw);
        }
        gl.BindVertexArray(0);
    }
}

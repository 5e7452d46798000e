/*
 * Draws a single camera, for DrawFrame or DrawOnce, after Begin has readied the shadows and bones
 * of the round. DrawCamera collects the visible renderers, aims OpenGL at the camera's part of its
 * target, clears what the camera asks for, draws, applies the effects and lets the painters on the
 * node draw on top. DrawVisible is shared with the public Draw, which a painter can call from
 * Paint for renderers on demand, with a CameraPass apart from the camera's own. The screen buffer,
 * s_pass and s_lastDepth carry over from one camera to the next, so the order of the cameras
 * matters.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>What one camera does.</summary>
public static partial class SceneRenderer
{
    private static void DrawCamera(GL gl, Camera camera)
    {
        CameraPass pass = camera.Pass;
        // Draw takes the pass at this index and counts up. Starting at 0 again lets the painters
        // reuse the passes of the last time instead of adding new ones.
        pass.OnDemandCount = 0;
        // The first camera of the screen that has a painter ends the small picture. Widen sets the
        // handle to 0, the width is then that of the screen and IsSmall turns false, so later
        // cameras of the frame do not come in here.
        if (s_screen.IsSmall && !camera.Target.Live() && camera.Node.Get<ICameraPainter>() is not null)
        {
            // Has to come before Widen, which enlarges the picture into the window and leaves the
            // small buffer.
            EvenOut(gl);
            s_screen.Widen(gl); // the interface begins
        }
        // Draw reads s_pass to mark what it shows on demand, so the number has to be raised before
        // the painters run.
        long number = ++s_pass;
        FindVisible(camera, pass.Visible, number);
        Steps.CameraWillDraw(camera, number);
        Aim(gl, camera);
        switch (camera.Clear)
        {
            case ClearMode.Colour:
                Clear(gl, ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit, BackgroundOf(camera));
                break;
            case ClearMode.DepthOnly or ClearMode.Sky:
            // Two cameras can only hide things from each other when they measure depth alike. The sky's camera sees much farther than the world's.
            case ClearMode.Nothing when s_lastDepth != DepthOf(camera):
                Clear(gl, ClearBufferMask.DepthBufferBit, default);
                break;
        }
        // Kept for the next camera, whatever this one cleared: a camera with ClearMode.Nothing
        // compares itself with the one drawn just before it.
        s_lastDepth = DepthOf(camera);
        // Bones and round are the same that the shadow map was given in Begin.
        DrawVisible(gl, camera, pass, s_bones, s_round, withBackground: true);
        if (Effects)
        {
            Texture? target = camera.Target.Live() ? camera.Target : null;
            s_effects.Apply(gl, camera, target?.FrameHandle ?? s_screen.Handle, target?.Width ?? s_screen.Width, target?.Height ?? s_screen.Height);
        }
        pass.Painters.Clear();
        camera.Node.Collect(pass.Painters);
        foreach (ICameraPainter painter in pass.Painters)
        {
            // A painter that is no Component has no switch and is painted regardless.
            if (painter is not Component { IsOn: false })
            {
                // Aimed anew for each painter, since the effects or the painter before may have
                // left another framebuffer, viewport or scissor.
                Aim(gl, camera);
                try
                {
                    painter.Paint(camera);
                }
                catch (Exception e)
                {
                    // Caught for each painter alone, so that the others still paint and the target
                    // is still finished.
                    Log.Exception($"{painter}.{nameof(ICameraPainter.Paint)}", e);
                }
            }
        }
        if (camera.Target.Live())
        {
            // Comes after effects and painters, because what they draw belongs in the target too.
            camera.Target.Finish(gl);
        }
        Steps.CameraDrew(camera);
    }

    /// <summary>
    /// With the same target and Near 0.3, a camera with Far 100 after one with Far 1000 gives
    /// another tuple, and its depth is cleared even for ClearMode.Nothing. Equal tuples let both
    /// hide each other's things.
    /// </summary>
    private static (Texture?, float, float, bool) DepthOf(Camera camera) => (camera.Target, camera.Near, camera.Far, camera.Ortho);

    /// <summary>Pictures hold their colours multiplied with alpha.</summary>
    private static Colour BackgroundOf(Camera camera)
    {
        // With a target, (1, 0.5, 0, 0.5) becomes (0.5, 0.25, 0, 0.5); without one the colour is
        // passed on as it is.
        Colour c = camera.Background;
        return camera.Target is null ? c : new(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
    }

    private static void FindVisible(Camera camera, List<Renderer> into, long number)
    {
        into.Clear();
        var frustum = new Frustum(camera.View * camera.Projection);
        List<Renderer> all = Renderer.AllOn;
        for (int i = 0; i < all.Count; i++)
        {
            Renderer renderer = all[i];
            // The shift binds tighter than the &, so this tests the bit of the renderer's layer.
            // Renderers on demand wait for Draw, and those with OnlyShadow appear in the shadow
            // map alone.
            if ((camera.Mask >> renderer.Node.Layer & 1) != 0 && !renderer.OnDemand && renderer.Shadow != ShadowMode.OnlyShadow
                && frustum.Sees(renderer.Bounds))
            {
                renderer.MarkSeen(number);
                into.Add(renderer);
            }
        }
    }

    private static void DrawVisible(GL gl, Camera camera, CameraPass pass, FloatBuffer bones, long round, bool withBackground)
    {
        Node node = camera.Node;
        // Null means the light of the scene. Without background it cannot be null, as
        // LightMood.Day steps in, so models drawn on demand get an empty shadow area.
        LightMood? own = withBackground ? camera.Mood : camera.Mood ?? LightMood.Day;
        var context = new GatherContext
        {
            Pass = pass.Draw,
            Stream = pass.Stream,
            Bones = bones,
            Round = round,
            Eye = node.Position,
            Forward = node.Forward,
            Right = node.Right,
            Up = node.Up,
            Ortho = camera.Ortho,
            ShadowArea = own is null ? s_shadows.Area : Bounds.Empty, // who has a light of its own stands in another place
        };
        pass.Draw.Clear();
        pass.Stream.Clear();
        foreach (Renderer renderer in pass.Visible)
        {
            // It may have been turned off since it was found visible.
            if (renderer.IsOn)
            {
                renderer.GatherOrTurnOff(context);
            }
        }
        Matrix4x4 viewProjection = camera.View * camera.Projection;
        // Projectors and flares belong to the world of the camera; drawing on demand leaves them
        // out. Both add to the pass or its stream, so they must be gathered before Upload and
        // Prepare below.
        if (withBackground)
        {
            var frustum = new Frustum(viewProjection);
            foreach (GroundProjector projector in GroundProjector.AllOn)
            {
                if ((camera.Mask >> projector.Node.Layer & 1) != 0)
                {
                    projector.Gather(context, frustum);
                }
            }
            if (LensFlare.AllOn.Count > 0 && camera.Node.Get<FlareLayer>() is { IsOn: true })
            {
                foreach (LensFlare flare in LensFlare.AllOn)
                {
                    flare.Gather(context, camera);
                }
            }
        }
        var block = new SceneBlock { ViewProjection = viewProjection, ShadowMatrix = s_shadows.Matrix };
        DrawLight light = SceneLight.Fill(ref block, camera, own);
        // The spare W carries the size of a shadow pixel. It is set after Fill, which gets the
        // whole block to write to.
        block.GroundLight.W = s_shadows.PixelSize;
        block.FirstOpening = Opening(camera, SceneLook.InSight.First);
        block.SecondOpening = Opening(camera, SceneLook.InSight.Second);
        // With an empty area there may be no shadow texture yet.
        if (!s_shadows.Area.IsEmpty)
        {
            s_shadows.Bind(gl);
        }
        pass.Stream.Upload(gl);
        pass.Draw.Prepare(gl, ref block, bones);
        pass.Draw.DrawSolid(gl, light);
        if (withBackground && camera.Clear == ClearMode.Sky)
        {
            // After the solid things, so that the depth test drops the sky behind them, and before
            // the see-through ones, which blend with what is already there.
            s_sky.Draw(gl, camera);
        }
        pass.Draw.DrawSeeThrough(gl, light);
    }

    /// <summary>Everything drawn from now on lands in the camera's part of its target.</summary>
    private static void Aim(GL gl, Camera camera)
    {
        (int x, int y, int w, int h) = PixelsOf(camera);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, camera.Target.Live() ? camera.Target.FrameHandle : s_screen.Handle);
        gl.Viewport(x, y, (uint)w, (uint)h);
        // A viewport does not limit glClear, but the scissor does. Without it a camera with half
        // of the target would wipe the other half too.
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(x, y, (uint)w, (uint)h);
    }

    /// <summary>Of the picture as it is drawn: on a slow machine that is smaller than the screen.</summary>
    private static (int X, int Y, int Width, int Height) PixelsOf(Camera camera)
    {
        Texture? target = camera.Target.Live() ? camera.Target : null;
        int width = target?.Width ?? s_screen.Width, height = target?.Height ?? s_screen.Height;
        int x = (int)MathF.Round(camera.Viewport.X * width), y = (int)MathF.Round(camera.Viewport.Y * height);
        // The far edges are rounded and then subtracted, so that neighbours meet. At a width of
        // 101, the halves 0 to 0.5 and 0.5 to 1 get x 0 with 50 pixels and x 50 with 51. Below 0
        // the cast to uint would give a huge size.
        return (x, y, Math.Max(0, (int)MathF.Round(camera.Viewport.Right * width) - x), Math.Max(0, (int)MathF.Round(camera.Viewport.Top * height) - y));
    }

    /// <returns>As the programs read it; nothing is nearer than nobody.</returns>
    private static Vector4 Opening(Camera camera, Vector4 seen)
    {
        // The first three parts are a point in the world, W a size around it. No size, or a point
        // not beyond the near plane, gives all zeros.
        Vector3 at = camera.WorldToViewport(seen.AsVector3());
        if (seen.W <= 0 || at.Z <= camera.Near)
        {
            return default;
        }
        (int x, int y, int width, int height) = PixelsOf(camera);
        // Pixel position, then one divided by the radius in pixels (for a perspective camera),
        // then the distance. With W 2, M22 1, height 1000 and distance 10 the third is 10 / (2 * 1
        // * 500) = 0.01, a radius of 100 pixels.
        return new(x + at.X * width, y + at.Y * height, at.Z / (seen.W * camera.Projection.M22 * height / 2), at.Z);
    }

    private static void Clear(GL gl, ClearBufferMask what, Colour colour)
    {
        // glClear obeys these masks, and earlier drawing may have left them off, as the sky does
        // with depth.
        gl.DepthMask(true);
        gl.ColorMask(true, true, true, true);
        gl.ClearDepth(1);
        gl.ClearColor(colour.R, colour.G, colour.B, colour.A);
        gl.Clear(what);
    }
}

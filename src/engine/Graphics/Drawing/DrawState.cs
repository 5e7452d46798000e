/*
 * Switches OpenGL's depth, colour-write, blend and culling modes for the draws of one pass. The
 * For methods each choose a mode and a culling value and hand them to Set and Cull, which remember
 * the last value and send nothing when it is the same. That memory holds only while no other code
 * changes these modes between two calls. End resets the masks, the depth offset, the texture unit
 * and the vertex array, but leaves blending, depth test and culling as the last draw set them.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The modes of OpenGL during one pass; sets only what differs. Nothing is expected of who drew before.</summary>
internal ref struct DrawState(GL gl)
{
    /// <summary>
    /// -1 equals no mode and no culling value, so the first call sends everything; 0 would pass for
    /// Solid and for no culling.
    /// </summary>
    private int _mode = -1, _culling = -1;

    private enum Mode
    {
        Solid, Blend, Add, Multiply, Fading, DepthOnly, Outline, Shadow
    }

    public void For(Look look, int culling)
    {
        // The first match wins: a look with both Blend and Add is drawn as Blend.
        Set((look & Look.Blend) != 0 ? Mode.Blend : (look & Look.Add) != 0 ? Mode.Add : (look & Look.Multiply) != 0
            ? Mode.Multiply
            : (look & Look.Fading) != 0 ? Mode.Fading : Mode.Solid);
        Cull(culling);
    }

    public void ForDepthOnly(int culling)
    {
        Set(Mode.DepthOnly);
        Cull(culling);
    }

    public void ForOutline()
    {
        Set(Mode.Outline);
        Cull(1);
    }

    public void ForShadow(bool twoSided)
    {
        Set(Mode.Shadow);
        Cull(twoSided ? 0 : 2);
    }

    /// <summary>Leaves what people who draw by themselves expect least to be changed.</summary>
    public readonly void End()
    {
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(true);
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindVertexArray(0);
    }

    private void Set(Mode mode)
    {
        if (_mode == (int)mode)
        {
            return;
        }
        _mode = (int)mode;
        bool blends = mode is Mode.Blend or Mode.Add or Mode.Multiply or Mode.Fading or Mode.Outline, colours = mode is not (Mode.DepthOnly or Mode.Shadow);
        gl.Enable(EnableCap.DepthTest);
        // Equal depth passes too, so a surface can be drawn over its own depth from a depth-only
        // draw.
        gl.DepthFunc(DepthFunction.Lequal);
        // Blended modes are tested against depth but don't write it, so what is drawn behind them
        // later still appears.
        gl.DepthMask(mode is Mode.Solid or Mode.DepthOnly or Mode.Shadow);
        gl.ColorMask(colours, colours, colours, colours);
        if (mode == Mode.Shadow)
        {
            gl.Enable(EnableCap.PolygonOffsetFill);
            // Pushes the stored depth away from the light, more on steep slopes, so that a surface
            // doesn't shadow itself.
            gl.PolygonOffset(2.5f, 4);
        }
        else
        {
            gl.Disable(EnableCap.PolygonOffsetFill);
        }
        if (!blends)
        {
            gl.Disable(EnableCap.Blend);
            return;
        }
        gl.Enable(EnableCap.Blend);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        switch (mode)
        {
            case Mode.Add:
                gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
                break;
            case Mode.Multiply:
                gl.BlendFuncSeparate(BlendingFactor.DstColor, BlendingFactor.Zero, BlendingFactor.Zero, BlendingFactor.One);
                break;
            default:
                // Alpha gathers as coverage: 0.5 over 0.5 gives 0.5 + 0.5 * 0.5 = 0.75. Add and
                // Multiply leave the target's alpha alone.
                gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                break;
        }
    }

    /// <param name="hidden">0 none, 1 the outside, 2 the inside.</param>
    private void Cull(int hidden)
    {
        if (_culling == hidden)
        {
            return;
        }
        _culling = hidden;
        if (hidden == 0)
        {
            gl.Disable(EnableCap.CullFace);
            return;
        }
        gl.Enable(EnableCap.CullFace);
        gl.FrontFace(FrontFaceDirection.CW); // the space is left-handed
        gl.CullFace(hidden == 1 ? TriangleFace.Front : TriangleFace.Back);
    }
}

/*
 * Registers a template that builds two drag pads, a fading step number and two buttons, and wires
 * them to CameraDrag and CameraSwitch. The module initializer runs before other code of the
 * module, so the path is known by the time anybody opens it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The four small controls of the easy pad's camera. The main screen does not show them; whoever wants them opens the template.</summary>
public static class CameraTouchControls
{
    public const string Path = "prefabs/orvLUMO/MainScreen/CameraTouchControls";

    private const int Pad = 72, Step = 88, StepSize = 40;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        DragPad("TurnPad", "glyph_camera", -Step);
        DragPad("ZoomPad", "glyph_magnify", Step);
        // CameraSwitch fades the parent of the number, so the number needs this node of its own;
        // otherwise the whole root would fade.
        Node zoom = root.Add("ZoomDisplay", 0, Step);
        zoom.Widget();
        Sprite number = zoom.Add("Number").Sprite("1", 2);
        number.SetSize(StepSize, StepSize);
        CameraSwitch buttons = root.Add(new CameraSwitch { m_transZoomRate = number });
        root.IconButton("ZoomStep", "glyph_magnify-plus", ButtonKind.Plain, -Step / 2, -Step, buttons.TapSwitch);
        root.IconButton("ResetCamera", "glyph_refresh", ButtonKind.Plain, Step / 2, -Step, buttons.TapResetCamera);

        void DragPad(string name, string sprite, int x)
        {
            // The container carries the offset, because CameraDrag returns the pad to local zero
            // and hides its parent.
            Node pad = root.Add($"{name}Container", x).Add(name);
            Sprite picture = pad.Sprite(sprite, 2).Touch();
            picture.SetSize(Pad, Pad);
            pad.Add<CameraDrag>();
            pad.Add<DragMove>();
        }
    });
}

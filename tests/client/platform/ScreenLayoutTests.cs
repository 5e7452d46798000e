/*
 * Checks how the layout and the cameras follow the window's size and orientation. LayoutObject,
 * ResolutionSetting, ZQResolutionSettings and Screen keep static state, so the class saves what it
 * changes and Dispose puts it back. Size changes travel through frames: Screen.SetSize, then
 * FrameLoop.Run, then RotateScreenCheck, which reports a change once.
 */
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ScreenLayoutTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the fields below hold the values
    /// from before this test changed them.
    /// </summary>
    private readonly Node _settings = new("ZQResolutionSettings");
    private readonly ZQResolutionSettings.CheckRotateFreezeDelegate? _freeze = ZQResolutionSettings.m_checkRotateFreeze;
    private readonly ScreenOrientation _orientation = ResolutionSetting.sNowOrientation;
    private readonly (int Width, int Height) _size = (Screen.Width, Screen.Height);

    public ScreenLayoutTests()
    {
        ZQResolutionSettings.m_checkRotateFreeze = null;
        Screen.SetSize(1280, 720);
        _settings.Add<ZQResolutionSettings>();
    }

    public void Dispose()
    {
        Scene.Clear();
        Screen.SetSize(_size.Width, _size.Height);
        (ZQResolutionSettings.m_checkRotateFreeze, ResolutionSetting.sNowOrientation) = (_freeze, _orientation);
        // Comes after size and orientation are restored, as the scales are worked out anew from
        // them.
        LayoutObject.setScreenScale(_orientation);
        ResolutionSetting.RotateScaleSet();
    }

    /// <summary>
    /// The scales fit a base area of 800 by 480. For 1920 by 1080 the scale is 1080 / 480 = 2.25;
    /// 1920 / 2.25 = 853.3 is 1.0667 times 800. At 1600 by 960 both sides fit exactly, so nothing
    /// is left over.
    /// </summary>
    [Theory]
    [InlineData(ScreenOrientation.Portrait, 1080, 2400, 2.25f, 1)]
    [InlineData(ScreenOrientation.LandscapeRight, 1920, 1080, 2.25f, 1.0667f)]
    [InlineData(ScreenOrientation.LandscapeLeft, 1600, 960, 2, 1)]
    public void Other_shapes_get_more_space_at_their_edges(ScreenOrientation orientation, int width, int height, float scale, float scaleX)
    {
        LayoutObject.setScreenScale(orientation, width, height);
        Assert.Equal(scale, LayoutObject.AdjustBaseScale);
        Assert.Equal(scaleX, LayoutObject.ScreenScaleX, 0.001f);
        Assert.Equal(orientation == ScreenOrientation.Portrait, ResolutionSetting.RotateScreenNormal());
        // The device's y of 0 lands on the full virtual height, so the conversion turns the
        // vertical axis over.
        var corner = new Vector2(width, 0);
        LayoutObject.ConvertDeviceTo2DPosition(ref corner);
        Assert.Equal(LayoutObject.VirtualScrWidth, corner.X, 0.01f);
        Assert.Equal(LayoutObject.VirtualScrHeight, corner.Y, 0.01f);
    }

    [Fact]
    public void A_window_that_is_pulled_or_turned_is_laid_out_anew_once()
    {
        Assert.Equal((false, false), (ResolutionSetting.RotateScreenCheck(), ResolutionSetting.RotateScreenCheck())); // nothing is measured yet
        FrameLoop.Run(0.02);
        // Takes up whatever the first measurement reports; its result does not matter, only that
        // the next call has nothing new.
        ResolutionSetting.RotateScreenCheck();
        Assert.False(ResolutionSetting.RotateScreenCheck());
        Screen.SetSize(1600, 720);
        FrameLoop.Run(0.02);
        Assert.True(ResolutionSetting.RotateScreenCheck());
        Assert.Equal((1600, 800), (LayoutObject.ScreenWidth, LayoutObject.VirtualScrWidth));
        // Added only now, so the turn to portrait below is what moves its field of view from 45 to
        // 60.
        Camera world = new Node("CameraMain", new Node("Main Camera") { Tag = "MainCameraSwitch" }).Add(new Camera { Fov = 45 });
        Screen.SetSize(720, 1280);
        FrameLoop.Run(0.02);
        Assert.True(ResolutionSetting.RotateScreenCheck());
        Assert.Equal((720, 480, 60f), (LayoutObject.ScreenWidth, LayoutObject.VirtualScrWidth, world.Fov));
        Assert.False(ResolutionSetting.RotateScreenCheck());
    }

    [Fact]
    public void The_camera_rig_is_set_up_by_name()
    {
        // Without any camera in the scene the setup must pass quietly, and the sky query answers
        // Nothing.
        MainCameraUtil.SetupCamera(6000);
        Assert.Equal(ClearMode.Nothing, MainCameraUtil.GetSkyCameraClearFlags());
        var rig = new Node("Main Camera") { Tag = "MainCameraSwitch", LocalPosition = new(5, 5, 5) };
        Camera world = new Node("CameraMain", rig).Add(new Camera { IsMain = true });
        Camera sky = new Node("Sky Camera", rig).Add(new Camera());
        Camera boards = new Node("LUMO3D Camera").Add(new Camera());
        MainCameraUtil.SetupCamera(6000);
        // The world camera leaves out 0x20000, 0x8000 and 0x200. Two of these bits are the whole
        // masks of the boards and sky cameras, so those layers are not drawn twice. The depths -1,
        // 1 and 10 order sky, world and boards.
        Assert.Equal((~0x28200u, 1f, 6000f), (world.Mask, world.Depth, world.Far));
        Assert.Equal((512u, -1f, ClearMode.Colour), (sky.Mask, sky.Depth, sky.Clear));
        // The boards camera was created outside the rig; the setup hangs it below the rig.
        Assert.Equal((0x20000u, 10f, rig), (boards.Mask, boards.Depth, boards.Node.Parent!));
        Assert.Equal(Vector3.Zero, rig.Position);
        MainCameraUtil.SetResolutionMode(ScreenOrientation.LandscapeRight);
        Assert.Equal((45f, 45f), (world.Fov, boards.Fov));
        MainCameraUtil.setCameraMaskForTouchCollision(false);
        Assert.Equal(0u, world.Mask & 0x800);
        // With a 45 degree view, 50 straight ahead is visible, while 500 to the side at the same
        // depth lies about 84 degrees off the axis.
        Assert.True(MainCameraUtil.checkSeeObjectForUI3D(new Node("ahead") { Position = new(0, 0, 50) }));
        Assert.False(MainCameraUtil.checkSeeObjectForUI3D(new Node("aside") { Position = new(500, 0, 50) }));
    }
}

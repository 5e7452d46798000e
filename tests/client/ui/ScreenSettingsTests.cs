/*
 * Drives the screen settings and the components that depend on them by changing the size of the
 * screen and running frames of 0.02 seconds. Components see a new size only when a frame runs, so
 * each test sets up its nodes, steps, and compares numbers. The settings keep delegates in static
 * members, which is why the constructor and Dispose put shared state back around each test.
 */
using Engine;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ScreenSettingsTests : IDisposable
{
    /// <summary>
    /// Read by the field initialiser, before the constructor sets the static delegate to null, so
    /// Dispose can give back what was there.
    /// </summary>
    private readonly ZQResolutionSettings.CheckRotateFreezeDelegate? _freeze = ZQResolutionSettings.m_checkRotateFreeze;

    public ScreenSettingsTests()
    {
        ZQResolutionSettings.m_checkRotateFreeze = null;
        Screen.SetSize(1280, 720);
        UiRoot.Open();
    }

    public void Dispose()
    {
        ZQResolutionSettings.m_checkRotateFreeze = _freeze;
        Scene.Clear();
        Screen.SetSize(1280, 720);
    }

    [Fact]
    public void Scales_follow_the_window_and_everyone_is_told()
    {
        int told = 0;
        // Kept in a variable so that the very same delegate can be taken off the static event at
        // the end; otherwise it would go on counting for later tests.
        ZQResolutionSettings.ChangedScreenOrientation tell = () => told++;
        ZQResolutionSettings.m_changedScreenOrientation += tell;
        ZQResolutionSettings settings = new Node("ZQResolutionSettings").Add<ZQResolutionSettings>();
        Frames(3);
        // The count is 1 although the size has not changed yet: the first frames of the settings
        // already tell the listeners once. Turning the screen to 720 by 1280 then brings it to 2.
        Assert.Equal((0.85f, 1.5f, 800, 1), (settings.MainScale, settings.ResoScale, settings.NowVirtualScreenWidth, told));
        Screen.SetSize(720, 1280);
        Frames(2);
        Assert.Equal((ScreenOrientation.Portrait, 1f, 480, 2), (settings.NowOrientation, settings.MainScale, settings.NowVirtualScreenWidth, told));
        ZQResolutionSettings.m_changedScreenOrientation -= tell;
    }

    [Fact]
    public void A_phone_is_turned_to_the_players_choice_unless_someone_holds_it_still()
    {
        using var phone = new AsPhone();
        bool frozen = true;
        // The lambda reads the local variable, so setting frozen to false later lifts the hold
        // without another delegate.
        ZQResolutionSettings.m_checkRotateFreeze = () => frozen;
        ZQResolutionSettings settings = new Node("ZQResolutionSettings").Add<ZQResolutionSettings>();
        Frames(2);
        ZQResolutionSettings.RotateOption before = settings.rotateOption;
        settings.rotateOption = ZQResolutionSettings.RotateOption.Portrait;
        Frames(5);
        // While the hold lasts, the choice is only remembered as pending. Once it is lifted, the
        // flag must fall and the orientation become portrait.
        Assert.True(settings.isDelayAutoRotateSetting);
        frozen = false;
        Screen.SetSize(720, 1280);
        Frames(5);
        Assert.Equal((false, ScreenOrientation.Portrait), (settings.isDelayAutoRotateSetting, settings.NowOrientation));
        settings.rotateOption = before;
    }

    [Theory]
    [InlineData(2400, 1080, 480)]
    [InlineData(1024, 768, 600)]
    public void Narrow_screens_get_a_higher_interface(int width, int height, int units)
    {
        new Node("ZQResolutionSettings").Add<ZQResolutionSettings>();
        Screen.SetSize(width, height);
        Frames(2);
        // Added only after the settings have had two frames with the new size, so a single frame
        // is enough for the height.
        UiRoot.Current!.Node.Add<ZQUIRootScale>();
        Frames(1);
        Assert.Equal(units, UiRoot.Current.ActiveHeight);
    }

    [Fact]
    public void Things_are_held_at_the_side_of_a_widget_and_follow_the_screen()
    {
        Widget box = UiRoot.Current!.Node.Add("Box").Widget().At(100, 50, 60, 40);
        var held = UiRoot.Current.Node.Add("Held").Add(new ZQUILayoutPosition { m_containor = box.Node });
        held.m_landscape.m_side = ZQUILayoutPosition.Side.TopRight;
        held.m_landscape.m_pixelOffset = new(5, 5);
        Frames(1);
        // The box is 60 by 40 around (100, 50), so its upper right corner is (130, 70), and the
        // offset of 5 gives (135, 75).
        Assert.Equal(new Vector3(135, 75, 0), held.Node.LocalPosition);
        box.Node.LocalPosition = new(0, 0, 0);
        Frames(1);
        // Moving the box alone leaves the held node where it was; the place is worked out again
        // when the screen changes size, and is then 30 + 5 and 20 + 5.
        Assert.Equal(135, held.Node.LocalPosition.X);
        Screen.SetSize(1000, 720);
        Frames(1);
        Assert.Equal(new Vector3(35, 25, 0), held.Node.LocalPosition);
    }

    [Fact]
    public void Places_and_scales_are_those_of_the_new_size_after_the_window_was_pulled()
    {
        Node root = UiRoot.Current!.Node, page = root.Add("Page");
        root.Add<ZQUIRootScaleExpand>();
        new Node("ZQResolutionSettings").Add<ZQResolutionSettings>();
        page.Widget().Fill();
        var corner = page.Add("Corner").Add(new ZQUILayoutPosition { m_containor = page, m_landscape = { m_side = ZQUILayoutPosition.Side.TopRight } });
        var scaled = page.Add("Scaled").Add(new ZQUISetScale { m_scaleType = ZQResolutionSettings.ScaleType.RESO_SCALE });
        Frames(2);
        Screen.SetSize(1024, 768);
        // One frame only: the root, the settings, the corner and the scale must all agree on the
        // new size within it, with none of them a frame behind.
        Frames(1);
        // A height of 960 units at 1024 by 768 makes the width 1280, so the corner lies at half of
        // each, (640, 480). The scale is 1024 / 800 = 1.28.
        Assert.Equal((new Vector3(640, 480, 0), 1.28f), (corner.Node.LocalPosition, scaled.Node.LocalScale.X));
    }

    [Fact]
    public void Billboards_turn_to_the_camera_and_keep_their_size_on_the_screen()
    {
        Camera eye = new Node("Eye") { Position = new(0, 0, -100), Euler = new(0, 0, 30) }.Add(new Camera { IsMain = true, Fov = 90 });
        var near = new Node("Near").Add(new ZQScaleBillboard { m_targetCamera = eye });
        var far = new Node("Far") { Position = new(0, 0, 9900) }.Add(new ZQLimitScaleBillboard { m_targetCamera = eye });
        var faces = new Node("Faces") { Euler = new(0, 90, 0) }.Add(new ZQCameraBillboard { m_targetCamera = eye });
        Frames(1);
        // At 90 degrees the view is as high as twice the distance: 200 units at distance 100,
        // spread over 720 pixels. The far node at distance 10000 would need 20000 / 720, about 28,
        // and is held at 0.6.
        Assert.Equal(200 / 720f, near.Node.LocalScale.X, 0.05f);
        Assert.Equal(0.6f, far.Node.LocalScale.X, 0.001f);
        // The camera is rolled by 30 degrees, yet the node must stand upright: it takes over the
        // direction of view but not the roll.
        Assert.Equal(1, Vector3.Dot(Vector3.UnitZ, faces.Node.Forward), 0.001f);
        Assert.Equal(1, Vector3.Dot(Vector3.UnitY, faces.Node.Up), 0.001f);
    }

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            FrameLoop.Run(0.02);
        }
    }
}

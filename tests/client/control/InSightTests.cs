using Engine;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>What stands before the camera lets the own character be seen, and only as long as it hides it.</summary>
public sealed class InSightTests : IDisposable
{
    private const int SolidLayer = 20, FadingLayer = 21;

    private readonly Playthrough _play = new(prepare: static world => Array.ForEach([.. world.Meadow.All], world.Meadow.Remove));

    public void Dispose() => _play.Dispose();

    [Fact]
    public void AThingBeforeTheCameraOpensForTheOwnFigureAndIsWholeAgainInACutSceneAndTheFirstPerson()
    {
        Vector3 eye = _play.Game.m_myCamera.m_cameraPos.m_value;
        var bush = new Node("bush") { Layer = FadingLayer, Position = Vector3.Lerp(eye, _play.Position, 0.5f) * new Vector3(-1, 1, 1) };
        bush.Add(new Collider { Kind = ColliderKind.Box, Size = new(40, 40, 10) });
        var whole = new Material(Shader.Find("MapCutoutRim")!);
        MeshRenderer looks = bush.Add(new MeshRenderer { Shared = [whole] });

        _play.Run(0.1);
        Assert.NotSame(whole, looks.Shared[0]);
        Assert.NotEqual(default, SceneLook.InSight);

        _play.OnServer(static me => Talks.Start(me, "trial-scene"));
        _play.Until(static () => Cutscenes.IsEnable());
        _play.Run(0.1);
        Assert.Same(whole, looks.Shared[0]);
        Cutscenes.Stop();
        Npcs.closeWindow(cancel: false);
        _play.Run(0.1);
        Assert.NotSame(whole, looks.Shared[0]);

        _play.Press(KeyCode.LeftShift, KeyCode.V);
        _play.Run(0.1);
        Assert.Equal(GameDataSet.VIEWMODE_FPV, _play.Game.m_viewMode);
        Assert.Same(whole, looks.Shared[0]);
        Assert.Equal(default, SceneLook.InSight);
    }

    [Theory]
    [InlineData("sign", 25)]
    [InlineData("stall_crown", 45)]
    public void APostOrAStallBehindTheCharacterDoesNotPushTheCameraIntoIt(string name, float away)
    {
        List<MeshRenderer> things = [];
        Scene.FindTag("map")!.CollectBelow(things);
        Node thing = things.First(one => one.Name == name).Node;
        _play.JumpTo((thing.Position - Vector3.Transform(Vector3.UnitZ, thing.Rotation) * away) * new Vector3(-1, 1, 1));
        for (int yaw = 0; yaw < 360; yaw += 45)
        {
            Shared.Walker.controlData.FollowCamera.SetRotateYCamera(yaw, direct: true);
            _play.Run(1);
            float distance = Vector3.Distance(_play.Game.m_myCamera.m_cameraPos.m_value, _play.Position);
            Assert.True(distance > 180, $"{distance} at {yaw}");
        }
    }

    [Fact]
    public void TheCameraComesOutFromBehindAWall()
    {
        Vector3 eye = _play.Game.m_myCamera.m_cameraPos.m_value, foot = _play.Position;
        var wall = new Node("wall") { Layer = SolidLayer, Position = Vector3.Lerp(eye, foot, 0.15f) * new Vector3(-1, 1, 1) };
        wall.Add(new Collider { Kind = ColliderKind.Box, Size = new(400, 400, 3) });
        float away = Vector3.Distance(wall.Position * new Vector3(-1, 1, 1), foot);
        _play.Run(3);
        Assert.InRange(Vector3.Distance(_play.Game.m_myCamera.m_cameraPos.m_value, foot), 0, away);
    }

    [Fact]
    public void TheCameraStaysBelowTheEdgeThatItLooksUnder()
    {
        const float JustBelowTheSight = 1.5f;
        Vector3 head = _play.Position + new Vector3(0, 40, 0), size = new(400, 100, 3);
        Vector3 between = Vector3.Lerp(_play.Game.m_myCamera.m_cameraPos.m_value, head, 0.1f);
        var board = new Node("board") { Layer = SolidLayer, Position = (between + new Vector3(0, size.Y / 2 - JustBelowTheSight, 0)) * new Vector3(-1, 1, 1) };
        board.Add(new Collider { Kind = ColliderKind.Box, Size = size });
        _play.Run(3);
        Vector3 eye = _play.Game.m_myCamera.m_cameraPos.m_value * new Vector3(-1, 1, 1), way = head * new Vector3(-1, 1, 1) - eye;
        Assert.False(Casts.Ray(eye, way, out _, way.Length(), 1 << SolidLayer));
        Assert.True(way.Length() > 200); // it has not come nearer
    }

    [Fact]
    public void WhoPutsSomethingOnIsSeenFromHeadToBoots()
    {
        _play.Game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_EQUIP, GameDataSet.EVENTCAMERA_ID_MY_EQUIP);
        _play.Run(3);
        Vector2 boots = Playthrough.OnScreen(_play.Position), top = Playthrough.OnScreen(_play.Position + new Vector3(0, _play.Game.m_myNameHeight, 0));
        Assert.InRange(boots.Y, 0.1f * Screen.Height, top.Y);
        Assert.InRange(top.Y, boots.Y, 0.9f * Screen.Height);
        Assert.True(top.Y - boots.Y > 0.25f * Screen.Height, $"{boots} to {top}");
    }
}

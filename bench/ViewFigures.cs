using System.Globalization;
using Scenes.Play;
using Server;
using yxMobile;

namespace Bench;

/// <summary>
/// How often land or others hide the own figure, and whom one fights: from places by chance in each zone, at the usual distance, all around.
/// What counts is drawn: each figure once in white and once in black, so that the difference tells how much of it comes through. A folder in the
/// environment's VIEWS takes a picture of each time.
/// </summary>
internal sealed class ViewFigures : Measurement
{
    private const int Places = 30, Directions = 8, Fights = 40;
    private const int OwnLayer = 30;
    private const int Width = 480, Height = 270;

    /// <summary>A pixel of the figure is seen when so much of its colour comes through.</summary>
    private const float SeenFrom = 0.75f;

    /// <summary>The share of the figure above which it counts as hidden.</summary>
    private const float TooMuch = 1 / 3f;

    private const float FightingDistance = 100;

    private readonly Texture _picture = Texture.NewTarget(Width, Height);
    private readonly List<Renderer> _figure = [];
    private readonly Overrides _paint = new();
    private readonly Random _random = new(7);

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        using (Playthrough play = new() { Draws = false })
        {
            foreach (Zone zone in play.World.Zones)
            {
                if (play.Game.m_zoneId != zone.Id)
                {
                    play.TravelTo(zone.Key);
                }
                Walks(play, zone);
                if (zone.All.Any(static being => being is Monster))
                {
                    Battles(play, zone);
                }
            }
        }
        Scene.DestroyNow(_picture);
        Scene.Clear();
        Host.Close();
    }

    private void Walks(Playthrough play, Zone zone)
    {
        int hidden = 0;
        for (int i = 0; i < Places; i++)
        {
            play.JumpTo(FreePlace(zone));
            for (int turn = 0; turn < Directions; turn++)
            {
                Shared.Walker.controlData.FollowCamera.SetRotateYCamera(turn * 360f / Directions, direct: true);
                play.Run(1); // until the camera rests, and who stands right before it has faded
                hidden += Note(play, "alone", play.Game.m_myCharacter!.getEngineObject()!);
            }
        }
        Tell($"{zone.Key}: the own figure is hidden", 100.0 * hidden / (Places * Directions), "%", "below 1");
    }

    private void Battles(Playthrough play, Zone zone)
    {
        const int Endless = 50000, FirstId = 9100;
        int own = 0, target = 0;
        MonsterKind kind = MonsterKind.All.First(static kind => kind.Key == "boar");
        for (int i = 0; i < Fights; i++)
        {
            Vector3 place, other;
            float angle;
            do
            {
                place = FreePlace(zone);
                angle = _random.Next(360);
                other = place + Vector3.Transform(Vector3.UnitZ, Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(angle), 0, 0)) * FightingDistance;
            }
            while (!IsFree(zone, other));
            var beast = new Monster(FirstId + i, kind, new(other, angle + 180)) { Hp = Endless, MostHp = Endless };
            play.OnServer(me =>
            {
                me.Hp = me.MostHp = Endless;
                me.Zone.Add(beast);
                beast.Stay(seconds: 600);
            });
            play.JumpTo(place, angle);
            play.Until(() => play.Objects.getObject(beast.Group, beast.Id) is { m_sprite: not null } seen && seen.m_sprite.isModelCreatedAll());
            play.Objects.setSelect(beast.Group, beast.Id, userSelect: true);
            play.Run(0.2);
            play.Press(KeyCode.Return);
            play.Until(() => play.Game.isBattleMode());
            play.Run(2);
            own += Note(play, "fighting", play.Game.m_myCharacter!.getEngineObject()!);
            target += Note(play, "target", play.Objects.getObject(beast.Group, beast.Id)!.getTransform()!);
            play.OnServer(me => me.Zone.Remove(beast));
            play.Game.setBattleMode(false);
        }
        Tell($"{zone.Key}: the own figure is hidden in a fight", 100.0 * own / Fights, "%", "below 1");
        Tell($"{zone.Key}: the target is hidden", 100.0 * target / Fights, "%", "below 1");
    }

    /// <returns>1 when too much of it is hidden.</returns>
    private int Note(Playthrough play, string what, Node figure)
    {
        float share = HiddenShare(figure);
        if (share <= TooMuch)
        {
            return 0;
        }
        if (Environment.GetEnvironmentVariable("VIEWS") is { } folder)
        {
            Host.Frame(0);
            Camera camera = Camera.Main!;
            PngFile.Write(Path.Combine(folder, string.Create(CultureInfo.InvariantCulture,
                $"{play.Game.m_zoneId}-{what}-{play.Position.X:0}-{play.Position.Z:0}-{camera.Node.Euler.Y:0}-{share * 100:0}.png")),
                Screen.Width, Screen.Height, Host.ReadScreen());
        }
        return 1;
    }

    /// <summary>Of the pixels that the figure has when nothing else stands there; 1 when it is not on the screen at all.</summary>
    private float HiddenShare(Node figure)
    {
        figure.CollectBelow(_figure);
        _figure.RemoveAll(static one => one is not (MeshRenderer or SkinRenderer) || !one.IsOn || one.OnDemand || one.Shadow == ShadowMode.OnlyShadow
            || (Camera.Main!.Mask >> one.Node.Layer & 1) == 0);
        int[] layers = [.. _figure.Select(static one => one.Node.Layer)];
        _figure.ForEach(static one => one.Node.Layer = OwnLayer);
        byte[] white = Draw(Vector4.One, uint.MaxValue), black = Draw(Vector4.UnitW, uint.MaxValue);
        byte[] whiteAlone = Draw(Vector4.One, 1u << OwnLayer), blackAlone = Draw(Vector4.UnitW, 1u << OwnLayer);
        foreach ((Renderer one, int layer) in _figure.Zip(layers))
        {
            one.Node.Layer = layer;
            one.Override(null);
        }
        int all = 0, seen = 0;
        for (int i = 1; i < white.Length; i += 4)
        {
            int whole = whiteAlone[i] - blackAlone[i];
            if (whole > 100)
            {
                all++;
                seen += white[i] - black[i] >= whole * SeenFrom ? 1 : 0;
            }
        }
        return all == 0 ? 1 : 1 - (float)seen / all;
    }

    private byte[] Draw(Vector4 colour, uint layers)
    {
        _paint.Clear();
        _paint.Set("_Emissive", 1);
        _paint.Set("_EmissiveColor", colour);
        _figure.ForEach(one => one.Override(_paint));
        Camera camera = Camera.Main!;
        (uint mask, ClearMode clear) = (camera.Mask, camera.Clear);
        (camera.Target, camera.Mask, camera.Clear) = (_picture, layers & (mask | 1u << OwnLayer), ClearMode.Colour);
        camera.Draw();
        (camera.Target, camera.Mask, camera.Clear) = (null, mask, clear);
        return _picture.Read();
    }

    /// <summary>Where one can stand, in game coordinates.</summary>
    private Vector3 FreePlace(Zone zone)
    {
        while (true)
        {
            Vector3 place = new(_random.Next(Zone.Side), 0, _random.Next(Zone.Side));
            if (IsFree(zone, place))
            {
                return place;
            }
        }
    }

    /// <summary>
    /// On an open cell, far from the gates, and not inside somebody or below their wings, a tree or a house: from there a ray does not meet their inner side, but from
    /// above their outer one.
    /// </summary>
    private static bool IsFree(Zone zone, Vector3 place)
    {
        const float Room = 20, Sky = 1000, GateReach = 300;
        const uint Obstacles = 1 << MapLayers.AlwaysLit | 1 << MapLayers.Solid | 1 << MapLayers.NeverFaded;
        Vector3 above = new(-place.X, Sky, place.Z);
        if (StageMap.getAstarMap() is not { } map || place.X < 0 || place.Z < 0
            || zone.All.Any(one => Vector3.Distance(one.Position with { Y = 0 }, place) < Math.Max(one.Radius + Room, one.Height))
            || zone.Places.Any(one => one.Key.StartsWith("gate", StringComparison.Ordinal) && Vector3.Distance(one.Value.Position with { Y = 0 }, place) < GateReach)
            || !map.isGround((int)place.X / GameDataSet.CellSize, (int)place.Z / GameDataSet.CellSize)
            || !Casts.Ray(above, -Vector3.UnitY, out Hit ground, mask: 1 << MapLayers.Ground))
        {
            return false;
        }
        return Casts.Overlap(ground.Point + 2 * Room * Vector3.UnitY, Room, new Collider[1], Obstacles) == 0
            && (!Casts.Ray(above, -Vector3.UnitY, out _, ground.Distance, Obstacles)
                || Casts.Ray(ground.Point, Vector3.UnitY, out _, Sky, Obstacles));
    }
}

using Engine;
using orv3DEngine;
using Scenes.World;
using yxMobile;

namespace ClientTests;

/// <summary>The manager of world characters over a flat ground, with a clock that stands still. Models never finish loading here.</summary>
public sealed class ObjectsBench : IDisposable
{
    public const int Me = 777;
    public const float Ground = 20, Step = 1 / 50f;

    private readonly GameBench _core = new();

    public ObjectsBench()
    {
        Scene.Clear();
        ModelShelf.Stock(ORVPlayerCharacter.MODEL_MAN, ORVPlayerCharacter.MODEL_WOMAN);
        Slab(new(0, Ground, 0), 20000, DrawObjectManager.GroundLayer);
        Game.m_myCharacterId = Me;
        Game.m_myPos.set(0, Ground, 0);
        InstanceManager.getInstance().setInstance(Objects, INSTANCEID.DRAWOBJECT_MANAGER);
        Objects.initialize(optLimitedGC: true, cacheMax: 8, cacheMaxPC: 8);
        foreach (int group in (int[])[32, 1, 16, 64])
        {
            Objects.addGroup(group, 1);
        }
        Objects.cleanUp();
    }

    public DrawObjectManager Objects { get; } = new();
    public GameDataSet Game => _core.Game;
    public ClockAt Clock => _core.Clock;

    /// <summary>A square that can be stood on; its place is that of its top, in the game's space.</summary>
    public static void Slab(Vector3 top, float side, int layer) =>
        new Node("slab") { Layer = layer, Position = DrawObjectManager.Mirrored(top) - Vector3.UnitY }.Add(new Collider { Kind = ColliderKind.Box, Size = new(side, 2, side) });

    /// <summary>Gives the zone a grid without walls, so that characters walk along routes.</summary>
    public void KnowWalkableGround()
    {
        const int Cells = 16;
        var map = new AStarMap();
        map.initialize(Cells, Cells, [.. Enumerable.Repeat((byte)1, Cells * Cells)]);
        Game.m_astar.initialize(map, 200);
    }

    /// <summary>Sends the image and creates all of its characters at once.</summary>
    public void Show(HandImage image)
    {
        image.SendTo(Objects);
        foreach (RenewObject record in Objects.m_renewObject)
        {
            Objects.createStageObject(record);
        }
    }

    /// <param name="each">After each frame.</param>
    public void Run(float seconds, Action? each = null)
    {
        for (int i = 0; i < MathF.Round(seconds / Step); i++)
        {
            Clock.Pass(Step);
            FrameLoop.Run(Step);
            zq3d.Mem.Recycle();
            Objects.proceed(Step);
            Objects.makeDrawCharaList();
            each?.Invoke();
        }
    }

    public void Dispose()
    {
        Objects.destroy();
        ModelShelf.Clear();
        Scene.Clear();
        _core.Dispose();
    }
}

using gameMainParts;
using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>The players, people and beasts around the own character: they come, walk, fall and go.</summary>
public sealed class OthersDemo : PlayDemo
{
    private const int Crowd = 60;
    private const int Lies = 2, UnknownModel = 4242;

    private Monster _beast = null!;

    public override void Leave()
    {
        DrawObjectManager.NoLimitProcessFlag = false;
        base.Leave();
    }

    protected override void Prepare(LocalWorld world) => Playthrough.KeepStill(world, seconds: 0);

    protected override void Steps()
    {
        DrawObjectManager.NoLimitProcessFlag = true; // how many come, and how soon, would depend on the machine
        Act("among others", UntilAllHaveCome);
        Act("a beast falls", () =>
        {
            _beast = Play.OnServer(static me => me.Zone.All.OfType<Monster>().MinBy(me.Distance)!);
            Play.JumpTo(_beast.Position - new Vector3(50, 0, 60));
            Play.OnServer(me => _beast.Hurt(me, _beast.Hp));
            Play.Until(() => Play.Objects.getChara(_beast.Group, _beast.Id)?.getMotion() == Lies);
        });
        Act("and vanishes in a puff", () =>
        {
            Play.OnServer(me => me.Zone.Remove(_beast));
            Play.Until(static () => Scene.Find("ObjForParticle") is not null);
            Play.Run(0.3);
        });
        Act("one whose model never comes", () =>
        {
            Play.OnServer(static me => me.Zone.Add(new Stranger().At(new(me.Position + new Vector3(-60, 0, 60), 180))));
            Play.Until(() => Play.Objects.getChara(Being.People, Stranger.Number) is not null);
            Play.Run(3);
        });
        Act("a crowd", () =>
        {
            Play.OnServer(static me => CrowdCommand.Gather(me, Crowd));
            UntilAllHaveCome();
        });
        Check("where names lie over one another, the nearest is meant", NearestNameIsMeant);
    }

    private static bool NearestNameIsMeant()
    {
        Camera camera = ZQUITools.FindUI3DCamera()!;
        List<(CharacterNameBB Board, CharacterNameBB? Meant)> names = [.. Scene.Find($"UI Root 3D/{nameof(CharacterNameBBList)}")!.Children
            .Select(static node => node.Get<CharacterNameBB>()!)
            .Where(static board => board is { IsRendered: true, IsNameGroupShown: true } && board.CharacterName.Length > 0)
            .Select(board => (board, Attacks.NameAt(camera.WorldToScreen(board.Node.FindBelow("Name")!.Position).AsVector2())))];
        return names.Exists(static name => name.Meant != name.Board) && names.TrueForAll(static name => name.Meant!.Rank <= name.Board.Rank);
    }

    private void UntilAllHaveCome()
    {
        DrawObjectManager objects = Play.Objects;
        int others = Play.OnServer(static me => me.Zone.All.Count(static one => one is not Monster { IsAway: true }) - 1);
        Play.Until(() => objects.getCharaListNum() >= others && Enumerable.Range(0, objects.getCharaListNum())
            .Select(i => objects.getCharaByIndex(i)!)
            .All(static one => one.m_characterId == Stranger.Number || one.m_sprite!.isModelCreatedAll()), seconds: 60);
        Play.Run(1);
    }

    private sealed class Stranger() : Being(People, Number, "Stranger")
    {
        public const int Number = 4242;

        public override int Model => UnknownModel;
    }
}

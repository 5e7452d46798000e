using Engine;
using gameMainParts;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The real client among the characters and things of the meadow.</summary>
public sealed class AmongOthersTests : IDisposable
{
    private readonly List<string> _notes = [];
    private readonly Playthrough _play;

    public AmongOthersTests() => _play = new(prepare: world => world.Noted += _notes.Add);

    public void Dispose() => _play.Dispose();

    [Fact]
    public void Feelings_gestures_and_healing_show_and_the_server_understands_them()
    {
        const int Heart = 4, Sit = 24, Gesture = 35, GestureMotion = 65;
        _play.Emote(Gesture);
        _play.Run(0.2);
        Assert.Equal(GestureMotion, _play.Game.m_myCharacter!.getAction());

        // The server answers in order, so it has read the gesture when the feeling shows.
        _play.Emote(Heart);
        _play.Until(() => _play.OwnEmotion == CDrawPopEmotion.EMOTION_HEART);
        Assert.Empty(_notes);

        _play.Run(5);
        _play.Emote(Sit);
        Assert.True(_play.Game.isSitting());

        _play.OnServer(static me => me.Mend(25));
        _play.Until(static () => Playthrough.FloatingNumber is not null);
        Assert.Contains("25", Playthrough.FloatingNumber!.m_frontData);
    }

    [Fact]
    public void A_trap_of_the_server_runs_its_talk_when_the_player_walks_into_its_cell()
    {
        CNpcManager talks = Npcs;
        _play.StandAt("trap_arch", north: -9);
        Assert.False(talks.isLastEventEndTimer());

        RawInput.InjectKey(KeyCode.W, true);
        _play.Until(talks.isLastEventEndTimer); // this talk ends by itself
        RawInput.InjectKey(KeyCode.W, false);
    }

    [Fact]
    public void Who_stands_in_the_camera_fades_until_it_has_passed()
    {
        const int Drake = 1006;
        Vector3 underCamera = _play.Game.m_myCamera.m_cameraPos.m_value with { Y = 0 };
        ModelBehaviour model = Summon(Drake, underCamera).getTransform()!.Get<ModelBehaviour>()!;
        Assert.InRange(model.getCharaCurrentAlpha(), 0, 0.01f);
        Assert.NotEmpty(_play.Game.m_fadeObjList);

        _play.Hold(2, KeyCode.W);
        Assert.Equal(1, model.getCharaCurrentAlpha());
        Assert.Empty(_play.Game.m_fadeObjList);
    }

    [Fact]
    public void A_character_and_all_that_it_wears_throw_a_shadow_only_while_shadows_are_allowed()
    {
        List<Renderer> parts = [];
        Summon(RenewObject.FirstPlayerModel, _play.Position + new Vector3(0, 0, 60)).getTransform()!.CollectBelow(parts);
        parts.RemoveAll(static part => part is not (SkinRenderer or MeshRenderer));
        foreach (bool allowed in (bool[])[false, true])
        {
            _play.Objects.setShowShadow(allowed);
            _play.Run(0.1);
            Assert.All(parts, part => Assert.Equal(!allowed, part.ShadowPaused));
        }
    }

    /// <summary>Returns when it has had the time to fade in.</summary>
    private DrawObjectManagerObject Summon(int model, Vector3 place)
    {
        _play.OnServer(me => me.Zone.Add(new Stranger(model).At(new(place, 180))));
        _play.Until(() => _play.Objects.getChara(Being.People, Stranger.Number)?.m_sprite!.isModelCreatedAll() == true);
        _play.Run(1);
        return _play.Objects.getChara(Being.People, Stranger.Number)!;
    }

    private sealed class Stranger(int model) : Being(People, Number, "Stranger")
    {
        public const int Number = 4242;

        public override int Model => model;
    }
}

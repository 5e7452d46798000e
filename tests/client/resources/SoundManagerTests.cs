/*
 * Checks effects, music and jingles by reading volume, time and clip from the sound sources below
 * SoundManager's node. CSEManager and MusicManager are the two ways in, and both play through the
 * one SoundManager, whose list of sounds is replaced by a short one. The clips are silent and have
 * chosen lengths, so the moment at which a voice ends can be worked out. Time moves only in Run,
 * which steps the frames and the music together.
 */
using dozUtil;
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Which voices play, and how loud, told by the sources themselves. Nothing is heard.</summary>
public sealed class SoundManagerTests : IDisposable
{
    /// <summary>
    /// The odd lines are there on purpose: a marker in capitals, which does not loop, a number used
    /// twice, and a line with too few fields that must not stop the reading. Number 3 is absent,
    /// which one of the tests needs.
    /// </summary>
    private const string List = """
        // number, name, marker, volume
        0,field,loop,255
        4,battle,loop,255
        7,jingle,,255
        12,wind,loop,255
        13,loud,LOOP,128
        12,twice,loop,255
        broken,line
        """;

    private readonly OwnBuiltIn _tables;
    private readonly SoundManager _sounds;
    private readonly CSEManager _effects = new();
    private readonly MusicManager _music = new();

    public SoundManagerTests()
    {
        Scene.Clear();
        // Has to come before the tables are replaced in the next line, while SoundManager is
        // fetched after it and so reads the short list.
        _effects.initialize(); // the game's own table
        _tables = new(("Sounds/soundlist.txt", List));
        _sounds = SoundManager.Instance;
        foreach ((string name, float seconds) in new[] { ("click", 2f), ("wind", 1f), ("loud", 1f), ("Casting", 1f), ("Casting_Player", 1f), ("Win", 2f), ("ItemUsed", 1f), ("other", 2f) })
        {
            _sounds.AddSEAudioClip(Silence(name, seconds));
        }
        _effects.SetVolume(100);
        _music.initialize();
        _music.loadResource(0, [Silence("field", 100)]);
        // The first object is no clip; the jingle has to be found behind it.
        _music.loadResource(7, [new object(), Silence("jingle", 2)]);
    }

    public void Dispose()
    {
        Scene.Clear();
        _tables.Dispose();
    }

    [Fact]
    public void Four_of_one_name_sound_at_once_and_the_oldest_makes_room()
    {
        int[] plays = new int[5];
        // The clip lasts 2 seconds and the five starts take half a second, so a voice that is
        // silent afterwards was stopped and did not run out.
        for (int i = 0; i < 5; i++)
        {
            plays[i] = _sounds.PlaySe(1, "click", 1, 100, null);
            Run(0.1);
        }
        Assert.Equal([false, true, true, true, true], plays.Select(_sounds.IsPlayingSeByPlayId));
        // Stopping one by hand leaves room, so the next play gets a higher number and pushes
        // nobody out.
        _sounds.StopSeByPlayId(plays[2]);
        Assert.True(_sounds.PlaySe(1, "click", 1, 100, null) > plays[4]);
        Assert.True(_sounds.IsPlayingSeByPlayId(plays[1]));
        // Zero is the answer when nothing could be played, be it for the channel 8 or for an
        // unknown clip.
        Assert.Equal(0, _sounds.PlaySe(8, "click", 1, 100, null));
        Assert.Equal(0, _sounds.PlaySe(1, "unknown", 1, 100, null));
    }

    [Fact]
    public void The_least_important_voice_makes_room_for_anything_new()
    {
        // Channel 0 holds three voices here. The fourth drives out the one with 50, the lowest of
        // those playing, although it has just 1 itself: a newcomer is not weighed.
        int important = _sounds.PlaySe(0, "click", 1, 1000, null), less = _sounds.PlaySe(0, "other", 1, 50, null),
            more = _sounds.PlaySe(0, "click", 1, 100, null);
        int late = _sounds.PlaySe(0, "other", 1, 1, null);
        Assert.Equal([true, false, true, true], new[] { important, less, more, late }.Select(_sounds.IsPlayingSeByPlayId));
    }

    [Fact]
    public void A_loop_ends_after_a_minute_unless_it_is_told_otherwise()
    {
        int limited = _sounds.PlaySe(1, "wind", 1, 1, null), free = _sounds.PlaySe(1, "wind", 1, 1, null), single = _sounds.PlaySe(1, "loud", 1, 1, null);
        // A limit of 0 means no limit.
        Assert.True(_sounds.SetSeLoopLimitSecByPlayId(free, 0));
        // The third voice of channel 1, counted from 0. Its volume is the 128 of the list out of
        // 255, about 0.5.
        Assert.Equal(128 / 255f, Source("SE/CH_1/CH_1_2").Volume, 0.001f);
        Run(2);
        Assert.False(_sounds.IsPlayingSeByPlayId(single));
        // Makes 59 seconds in all, just short of the minute; the 2 after it lead to 61.
        Run(57);
        Assert.True(_sounds.IsPlayingSeByPlayId(limited));
        Run(2);
        Assert.Equal((false, true), (_sounds.IsPlayingSeByPlayId(limited), _sounds.IsPlayingSeByPlayId(free)));
        _sounds.StopLoopSeAll();
        Assert.False(_sounds.IsPlayingSeByPlayId(free));
    }

    [Fact]
    public void A_jingle_fades_in_over_the_music_which_comes_back_after_it()
    {
        _music.play(0, 0, -1, -1, 3); // nothing plays before it: no delay
        Run(0.5);
        // The fade of -1 takes about a second, so it is half done after 0.5.
        Assert.Equal(0.5f, Bgm("field").Volume, 0.06f);
        Run(1);
        _music.playJingle(7, 0);
        Run(0.5);
        // Both sound at half volume: the field goes down while the jingle comes up.
        Assert.Equal((0.5f, 0.5f), (MathF.Round(Bgm("field").Volume, 1), MathF.Round(Bgm("jingle").Volume, 1)));
        // By now 2.5 seconds have gone by since the start of a jingle of 2 seconds, and the field
        // is the current music again without being asked for.
        Run(2);
        Assert.Equal((0, 0), (_music.getPlayingMusicId(0), _sounds.GetNowPlayingBgmNo()));
        Run(1);
        Assert.Equal(1, Bgm("field").Volume);
        _music.stop(0);
        Run(0.2);
        Assert.Equal((-1, -1), (_music.getPlayingMusicId(0), _sounds.GetNowPlayingBgmNo()));
    }

    [Fact]
    public void Music_steps_back_while_a_jingle_of_the_effects_plays()
    {
        _music.play(0, 0, 0, 0, 0);
        _effects.PlaySE(PlaySE_ID.Win);
        Run(0.2);
        Assert.Equal(0.2f, Bgm("field").Volume, 0.01f);
        // Stops the channel of the jingle before its 2 seconds are over. The music then rises step
        // by step: partly back after 0.3 seconds, fully after 0.7.
        _effects.StopSE(7);
        Run(0.3);
        Assert.InRange(Bgm("field").Volume, 0.5f, 0.9f);
        Run(0.4);
        Assert.Equal(1, Bgm("field").Volume);
    }

    [Fact]
    public void Music_that_the_list_does_not_know_only_ends_the_old()
    {
        _music.loadResource(3, [Silence("unlisted", 1)]);
        _music.play(0, 0, 0, 0, 0);
        // The clip is loaded, but number 3 is not in the list, so nothing new starts and the field
        // still ends.
        _music.play(3, 0, 0, 0, 0);
        Run(0.2);
        Assert.Equal(-1, _sounds.GetNowPlayingBgmNo());
    }

    [Fact]
    public void Music_of_a_place_goes_on_after_a_fight_whose_own_begins_anew()
    {
        _music.loadResource(4, [Silence("battle", 100)]);
        _music.play(0, 0, 0.2f, 0.2f, 0);
        Run(20);
        _music.play(4, 0, 0.2f, 0.2f, 0.2f);
        Run(10);
        _music.play(0, 0, 0.2f, 0.2f, 0.2f);
        Run(1);
        // Goes on from about 20, where it was left, and not from 30 or 0. The clips of 100 seconds
        // are long enough that neither starts over during the test.
        Assert.InRange(Bgm("field").Time, 20, 21.5f);
        _music.play(4, 0, 0.2f, 0.2f, 0.2f);
        Run(1);
        // Had it gone on, it would stand beyond 10. It is below 1 because the change of music
        // takes up part of this second.
        Assert.InRange(Bgm("battle").Time, 0.5f, 1);
    }

    [Fact]
    public void Music_that_is_switched_off_remembers_what_to_play()
    {
        // More than 100 counts as full, as the volume of 1 further down shows.
        _music.SetVolume(250);
        _music.SetFlag(false);
        _music.play(0, 0, -1, -1, 0);
        // Stopping while the music is off does not make it forget: the field begins once the flag
        // is set again.
        _music.stop(0);
        Run(0.1);
        Assert.Equal(-1, _sounds.GetNowPlayingBgmNo());
        _music.SetFlag(true);
        Run(1.2);
        Assert.Equal(1, Bgm("field").Volume);
        _music.SetVolume(30);
        Assert.Equal(0.3f, Bgm("field").Volume, 0.001f);
        Assert.False(_music.stop(3));
    }

    /// <summary>
    /// Adding 100000 moves the same sound one channel on: 100024 plays on CH_1 and 300024 on CH_3.
    /// An amount between, such as 250029, names nothing, and neither do 800024, 99999, 0 and -1.
    /// The small number 1006 has its own sound on CH_1.
    /// </summary>
    [Theory]
    [InlineData(1006, "CH_1", "ItemUsed")]
    [InlineData(100024, "CH_1", "Casting")]
    [InlineData(100029 + 100000, "CH_2", "Casting_Player")]
    [InlineData(100024 + 200000, "CH_3", "Casting")]
    [InlineData(100029 + 150000, "", "")]
    [InlineData(800024, "", "")]
    [InlineData(99999, "", "")]
    [InlineData(0, "", "")]
    [InlineData(-1, "", "")]
    public void A_skill_names_its_sound_and_its_channel(int id, string channel, string clip)
    {
        int play = _effects.Play3DSEForSkill(id, null);
        Assert.Equal(clip.Length > 0, play != 0);
        SoundSource[] playing = [.. Sources().Where(static s => s.Playing)];
        // Matches exactly one playing source; none, or more than one, yields the empty pair.
        Assert.Equal((channel, clip), playing is [{ } one] ? (one.Node.Parent!.Name, one.Clip!.Name) : ("", ""));
    }

    [Fact]
    public void A_switched_off_channel_is_silent_and_a_sound_stays_where_it_began()
    {
        var place = new Node("place") { Position = new(100, 0, 5) };
        int play = _effects.Play3DSE(PlaySE_ID.ItemUsed, place);
        // Moves the node after the start; the source must stay at the old place.
        place.Position = default;
        Assert.Equal((1f, new System.Numerics.Vector3(100, 0, 5)), (Source("SE/CH_1/CH_1_0").Spatial, Source("SE/CH_1/CH_1_0").Node.Position));
        Assert.True(_effects.IsPlaying(1) && _effects.IsPlayingByPlayId(play));
        _effects.SetFlag(false);
        Assert.Equal((false, false, 0), (_effects.IsPlaying(1), _effects.IsPlayingByPlayId(play), _effects.PlaySE(PlaySE_ID.ItemUsed)));
        // Unlike music, an effect that was cut off does not come back with the flag.
        _effects.SetFlag(true);
        Assert.False(_effects.IsPlaying(1));
    }

    [Fact]
    public void Steps_of_people_follow_the_option()
    {
        var options = new GameOptionDataSet();
        object? before = InstanceManager.getInstance().getInstance<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);
        InstanceManager.getInstance().setInstance(options, INSTANCEID.GAMEOPTIONDATASET);
        var person = new Node("person");
        SoundSource step = person.Add(new SoundSource { Volume = 0.6f });
        person.Add<VolumeController>();
        // The 0.6 of the source is overwritten by the option, and the volume is followed even
        // while the sound is muted, as with 30 and 0.
        foreach ((int volume, int on) in new[] { (70, 1), (30, 1), (30, 0), (100, 1) })
        {
            options.Set(GameOptionDataSet.SaveData.ID_SE_VOLUME, volume);
            options.Set(GameOptionDataSet.SaveData.ID_SE_ENABLE, on);
            Run(0.05);
            Assert.Equal((volume / 100f, on == 0), (step.Volume, step.Mute));
        }
        InstanceManager.getInstance().setInstance(before, INSTANCEID.GAMEOPTIONDATASET);
    }

    /// <summary>
    /// At 1000 samples a second, 2 seconds make 2000 samples.
    /// </summary>
    private static SoundClip Silence(string name, float seconds) => SoundClip.Make(name, 1, 1000, new short[(int)(seconds * 1000)]);

    /// <summary>
    /// A frame is 0.05 seconds, so 0.5 makes ten of them. The music is not part of the frame loop
    /// and has to be moved on after each.
    /// </summary>
    private void Run(double seconds)
    {
        for (int i = 0; i < Math.Round(seconds * 20); i++)
        {
            FrameLoop.Run(0.05);
            _music.proceed();
        }
    }

    private SoundSource Source(string path) => _sounds.Node.Child(path)!.Get<SoundSource>()!;

    /// <summary>
    /// Music uses two sources, which lets one fade out under the other. Single throws unless
    /// exactly one of them holds the clip.
    /// </summary>
    private SoundSource Bgm(string clip) => new[] { Source("BGM/BGM_0"), Source("BGM/BGM_1") }.Single(s => s.Clip?.Name == clip);

    private List<SoundSource> Sources()
    {
        List<SoundSource> all = [];
        _sounds.Node.CollectBelow(all);
        return all;
    }
}

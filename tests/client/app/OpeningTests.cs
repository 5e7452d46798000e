/*
 * Checks the opening movie: that it leaves the screen whether skipped or not, and that it is
 * remembered per character in a limited number of slots. The movie test steps COpening3 together
 * with the frame loop; the slot test only changes the game's character list and asks again.
 */
using Engine;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class OpeningTests : IDisposable
{
    private readonly GameBench _game = new();
    private readonly COpening3 _opening = new();

    public OpeningTests()
    {
        InstanceManager.getInstance().setInstance(new GameOptionDataSet(), INSTANCEID.GAMEOPTIONDATASET);
        _opening.initialize();
    }

    public void Dispose()
    {
        Scene.Clear();
        _game.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_movie_that_is_skipped_or_missing_ends_and_leaves_nothing_on_the_screen(bool skip)
    {
        Scene.Clear(); // the movie goes below the first root that it finds
        Node root = UiRoot.Open().Node;
        _opening.play();
        while (!_opening.isUserSkipEnable())
        {
            FrameLoop.Run(0.1);
            _opening.proceed();
            Assert.True(_opening.isPlaying());
        }
        Assert.NotNull(root.GetBelow<VideoPlayer>());
        if (skip)
        {
            Road.Click("Skip");
        }
        // From here on only the frame loop runs; the end must come without further calls of
        // proceed.
        Road.Until(_opening.isPlayed);
        // One more frame lets the removed nodes leave the scene.
        FrameLoop.Run(0.1);
        Assert.Equal((skip, null, null), (_opening.isSkipOpening(), root.GetBelow<VideoPlayer>(), Scene.Find("Skip")));
    }

    [Fact]
    public void Each_character_sees_it_once_and_the_slots_of_the_deleted_are_free_again()
    {
        _opening.loadCharacterIds(3);
        Assert.True(_opening.isOpeningPlayedCharacter(1)); // until the list is tidied
        _game.Game.setMyCharacterSlotMax(3);
        _game.Game.m_myCharIdList = [10, 11, -1];
        _opening.setOpeningPlayedCharacter(10);
        _opening.setOpeningPlayedCharacter(11);
        Assert.Equal((false, false, true), (_opening.isOpeningPlayedCharacter(1), _opening.isOpeningEnable(10), _opening.isOpeningEnable(12)));
        // Character 10 is gone, so its slot must serve a new one: 11 keeps its own, 12 and 13 take
        // the other two, and the repeated 13 uses none.
        _game.Game.m_myCharIdList = [12, 11, 13];
        foreach (int character in (int[])[12, 13, 13])
        {
            _opening.setOpeningPlayedCharacter(character);
        }
        Assert.Equal([false, true, true, true], new[] { 10, 11, 12, 13 }.Select(_opening.isOpeningPlayedCharacter));
        _game.Game.setChallengeMapMode(true);
        // Even a character who never saw the opening doesn't get it in challenge map mode.
        Assert.False(_opening.isOpeningEnable(99));
    }
}

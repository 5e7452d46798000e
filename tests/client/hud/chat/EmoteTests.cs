/*
 * Covers the emote data without a screen: reading the older list from bytes, the history, and the
 * exchange of favourites between slots. The first two work on a data set that is new for every
 * case, the last on a plain list.
 */
using util;
using Wire;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class EmoteTests
{
    private readonly CharacterEmoteDataSet _emotes = new();

    /// <summary>
    /// The unknown 99 is passed over, but the letter x ends the reading with false and keeps the 7
    /// before it. A second emote with the id 7 fails before the favourites are reached.
    /// </summary>
    [Theory]
    [InlineData(3, "3,99,7", true, new[] { 3, 7 })]
    [InlineData(3, "", true, new int[0])]
    [InlineData(3, "7,x,3", false, new[] { 7 })]
    [InlineData(7, "7", false, new int[0])]
    public void The_older_list_keeps_known_favourites_and_stops_at_a_fault(int secondId, string favourites, bool whole, int[] slots)
    {
        var body = new ByteWriter();
        body.I32(2).I32(7).I32(2).I32(4).Text32("Stamp").Text32("").I32(secondId).I32(1).I32(70).Text32("Clap").Text32("").Text32(favourites);
        byte[] bytes = body.Written.ToArray();

        Assert.Equal(whole, _emotes.Init(new BinaryAdapter(bytes, 0, bytes.Length)));
        Assert.Equal(slots, _emotes.GetFavoriteList());
    }

    [Fact]
    public void The_history_holds_the_nine_most_recent_each_once()
    {
        // The tenth emote pushes out 1. The second 5 moves to the front instead of adding an
        // entry, so 2 stays.
        Array.ForEach([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 5], _emotes.AddEmoteHistory);

        Assert.Equal([5, 10, 9, 8, 7, 6, 4, 3, 2], _emotes.GetEmoteHistoryList());
    }

    [Theory]
    [InlineData(30, new[] { 30, 20, 10 })]
    [InlineData(10, new[] { 10, 20, 30 })]
    [InlineData(40, new[] { 40, 20, 30 })]
    public void A_favourite_that_has_a_slot_changes_places(int emote, int[] after)
    {
        List<int> slots = [10, 20, 30];
        // Emote 30 trades places with the 10 in slot 0; 40 had no slot, so 10 is simply replaced.
        LeftLogEmoteFlame2.PutIntoSlot(slots, emote, slot: 0);

        Assert.Equal(after, slots);
    }
}

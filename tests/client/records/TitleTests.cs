/*
 * Tells the title window which words the player owns and wears, then asks which of them could be
 * worn. A title has three places, left, centre and right, matching categories 0 to 2, and isEnable
 * takes a category and a position among the owned words of that category.
 */
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class TitleTests : IDisposable
{
    private readonly GameBench _bench = new();

    private CDegreeWindow Window => _bench.Game.m_degreeWindow;

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void A_word_fits_as_long_as_the_others_leave_room()
    {
        Tell(worn: (1, 1, 0), (1, 0, "Traveller"), (1, 1, "X"), (2, 1, ""), (3, 1, "XY"), (9, 3, "nowhere"), (1, 2, "Z"));
        // Traveller takes 9 letters and the right place is empty. X makes 10 and fits, the empty
        // word fits, XY makes 11 and does not.
        Assert.Equal((true, true, false), (Window.isEnable(1, 0), Window.isEnable(1, 1), Window.isEnable(1, 2)));
        // Z would come on top of Traveller and X, 11 letters again. Positions 1 and -1 lie outside
        // the list and give false instead of throwing.
        Assert.Equal((false, false, false), (Window.isEnable(2, 0), Window.isEnable(2, 1), Window.isEnable(2, -1)));
    }

    [Fact]
    public void A_cut_list_leaves_the_titles_as_they_are()
    {
        byte[] list = Tell(worn: (0, 0, 0), (1, 0, "Travelling"), (2, 0, "Muddy"));
        // Neither a list three bytes short nor an empty one may replace what is known: both words
        // remain, and position 2 is past the end.
        Window.recvDegreeListFromByte(list, list.Length - 3);
        Window.recvDegreeListFromByte([], 0);
        Assert.Equal((true, true, false), (Window.isEnable(0, 0), Window.isEnable(0, 1), Window.isEnable(0, 2)));
    }

    /// <summary>
    /// Returns the bytes as well, so that a test can send them again cut short.
    /// </summary>
    private byte[] Tell((int Left, int Centre, int Right) worn, params (int Id, int Category, string Name)[] owned)
    {
        byte[] bytes = HandWritten.BytesOf(to =>
        {
            to.U16(worn.Left).U16(worn.Centre).U16(worn.Right).U16(owned.Length);
            foreach ((int id, int category, string name) in owned)
            {
                to.U16(id).U8(category).Text16(name).Text32("");
            }
        });
        Window.recvDegreeListFromByte(bytes, bytes.Length);
        return bytes;
    }
}

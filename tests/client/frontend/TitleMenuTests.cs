/*
 * Checks ModeGraphicTitle directly: how far the server list scrolls for an index, and how the last
 * chosen server is taken up again. The second test signs in through Road only to get a live game,
 * then feeds that game a server list of its own.
 */
using mainMode;
using Xunit;
using yxMobile;
using static mainMode.ModeGraphicTitle;

namespace ClientTests;

/// <summary>The title menu's own choice of a server, which no way of the game enters.</summary>
public sealed class TitleMenuTests
{
    /// <summary>
    /// Scroll plus row gives the index, as in 5 = 3 + 2. Between index 4 and 5 the scroll goes from
    /// 0 to 3 at once.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 4)]
    [InlineData(5, 3, 2)]
    [InlineData(7, 3, 4)]
    public void The_list_of_eight_scrolls_to_the_server(int index, int scroll, int row) => Assert.Equal((scroll, row), ScrollFor(index, count: 8));

    /// <summary>
    /// State 3 counts as maintenance and leaves the task at TASK_TITLE, unless server_0_tokken is
    /// 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, RES_LAST_SEL_SERVER_FOUND, TASK_ATT_IDLE)]
    [InlineData(3, 0, RES_LAST_SEL_SERVER_MAINTENANCE, TASK_TITLE)]
    [InlineData(3, 1, RES_LAST_SEL_SERVER_FOUND, TASK_ATT_IDLE)]
    public void The_last_server_is_taken_through_the_first_of_the_emptiest_fronts(int state, int privileged, int result, int task)
    {
        using Road road = new();
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == ModeCharaSel2.CHRSEL_MODE.SELECT);
        GameDataSet game = Road.Game!;
        // Both fronts have 5 connections, so the tie must go to the first, "a". With three dollar
        // signs only triple braces insert a value, and the JSON keeps its own.
        game.parseServerStateGetter($$$"""
            {"server_info":{"server_num":1,"server_0_svid":"7","server_0_channel_id":7,"server_0_state":{{{state}}},"server_0_tokken":{{{privileged}}},"end":0},
            "fe_server_info":{"fe_server_num":2,"fe_server_0_uri":"a","fe_server_0_connect_num":5,"fe_server_1_uri":"b","fe_server_1_connect_num":5}}
            """);
        GameOptionDataSet options = Options;
        options.setLastServerSelected("7");
        options.setGameServerSelectType(4);
        ModeGraphicTitle title = new();
        title.cleanUp();
        title.changeTask(TASK_TITLE);

        Assert.True(title.makeServerList());
        Assert.Equal((result, task), (title.setLastSelectedServer(), title.m_nTaskIndex));
        // Checks both ways: under maintenance, channel and address must not together be those of
        // the server.
        Assert.Equal(task == TASK_ATT_IDLE, (game.m_channelId, GameDataSet.m_GameServerURI) == (7, "a"));
    }
}

/*
 * Feeds action commands to clientActionCommandNotify and checks its answer: true lets the command
 * pass on to the server, false means that the client has consumed it. A consumed command may leave
 * a prompt for a value in m_ActionParamInput, which is read back through checkInputText. The bench
 * supplies the game that the commands act on and is disposed after every case.
 */
using dozUtil;
using gameMainParts;
using util;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Which action commands reach the server.</summary>
public sealed class ActionCommandTests : IDisposable
{
    private readonly GameBench _bench = new();
    private readonly AttackKeepAndEffect _commands = new();

    public void Dispose() => _bench.Dispose();

    /// <param name="promptLength">Of the value that is asked for; 0 when none is.</param>
    [Theory]
    [InlineData(ActionGroup.ServerCommand, 256, true, 0)]
    [InlineData(ActionGroup.PlayerSearch, 3, true, 0)]
    [InlineData(ActionGroup.AttackMode, 32, true, 0)]
    [InlineData(ActionGroup.Chat, 6, true, 0)]
    [InlineData(ActionGroup.Chat, 34, false, 0)]
    [InlineData(ActionGroup.ServerSetting, 1, true, 0)]
    [InlineData(0x20101200, 0, false, 0)]
    [InlineData(0x30000001, 0, true, 0)]
    [InlineData(0x2FFFFFFF, 0, false, 11)]
    [InlineData(0x20100700, 170, false, 21)]
    [InlineData(0x20100700, 171, false, 11)]
    [InlineData(0x20300005, 1, false, 1024)]
    public void ACommandPassesOrIsConsumed(int group, int action, bool passes, int promptLength)
    {
        // The rows on both sides of 0x30000000 mark a border: just below it the client asks for a
        // value, above it the command passes. Within one group the action decides the length, 21
        // for 170 and 11 for 171.
        _bench.Game.m_nowGameMode = GameDataSet.GAMEMODE.MAIN;
        Assert.Equal(passes, _commands.clientActionCommandNotify(group, action, 1, ""));
        var prompt = new ImeParam();
        // Without a waiting prompt the length counts as 0, which is how the rows express that
        // nothing is asked.
        Assert.Equal(promptLength, _bench.Game.m_ActionParamInput.checkInputText(prompt) ? prompt.m_maxLength : 0);
    }

    [Theory]
    [InlineData(ActionGroup.Skill, GameDataSet.SKILLTGT_TYPE_SELF)]
    [InlineData(ActionGroup.SkillOnTarget, GameDataSet.SKILLTGT_TYPE_PC)]
    public void TheSkillThatIsBeingCastIsNotSentAgain(int group, int targetType)
    {
        GameDataSet game = _bench.Game;
        SkillDataSet skill = game.m_skillListAll[7] = new() { m_id = 7, m_castingTime = 1000 };
        // The cast has to be running first, since the refusal depends on skill 7 being the one in
        // progress.
        game.startCasting(changeMotion: false, castMotion: 0, PlaySE_ID.None, skill);
        Assert.False(_commands.clientActionCommandNotify(group, 7, targetType, ""));
        // A repeat must not open the choice of a target either, or the player would be asked in
        // the middle of the cast.
        Assert.False(game.isOpenSubTargetWindow());
    }
}

/*
 * Runs fights in a complete client and checks what the player sees and when: damage numbers, 3D
 * effects, name boards, the link line and the music. The constructor picks a boar and keeps its id
 * and the player's own. Hear passes hand-written message bodies straight to the battle object,
 * while changes to the server's monster go through OnServer and reach the client only after some
 * frames. Time moves only when a test calls Run for a fixed span or Until for a condition, and
 * Shown then reads the numbers on screen.
 */
using dozUtil;
using Engine;
using gameMainParts;
using Scenes.Battle;
using Scenes.Play;
using Server;
using Wire;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>The real client beside a boar. Messages are written by hand and given to it directly, so that their timing is exact.</summary>
public sealed class BattlePresentationTests : IDisposable
{
    /// <summary>
    /// Monsters and Players are sent in front of a character id, and the pair together names one
    /// character. The other three are effect ids.
    /// </summary>
    private const int Monsters = 16, Players = 1, Blow = 10001, Casting = 10020, Warp = 10031;

    /// <summary>
    /// Field initialisers run from top to bottom, so the playthrough exists before the battle
    /// object is fetched.
    /// </summary>
    private readonly Playthrough _play = new();
    private readonly AttackKeepAndEffect _battle = FightPlay.Battle;
    private readonly int _boar, _me;

    public BattlePresentationTests() => (_boar, _me) = (_play.ChooseBoar().m_characterId, _play.Game.m_myCharacterId);

    /// <summary>
    /// Joins kind and text with a blank, so a number without text keeps the blank at its end, as in
    /// "GUARD ". Each read takes the numbers anew.
    /// </summary>
    private static string[] Shown => [.. FightPlay.Numbers().Select(static number => $"{number.m_msgType} {number.m_frontData}")];

    public void Dispose() => _play.Dispose();

    [Fact]
    public void MessagesShowLateOrNotAtAllAndLeaveNothingBehind()
    {
        long errors = Log.ErrorCount;
        // This one message brings two of the numbers expected below, the guard sign and the
        // critical 120.
        Hear(SV_ATTACK_DAMAGE_NOTIFY, new ByteWriter().I32(Monsters).I32(_boar).I32(120).U8(1).U8(3).U16(0xFFFE));
        Hear(SV_DAMAGE_EFFECTS_NOTIFY2, new ByteWriter().I32(7).U8(0));
        // Neither this hit on the player nor the next one, on an id that no monster bears, may
        // show: 1 and 2 are missing from the lists below.
        Hear(SV_ATTACK_DAMAGE_NOTIFY2, new ByteWriter().I32(Players).I32(_me).I32(1).U8(0));
        Hear(SV_ATTACK_DAMAGE_NOTIFY2, new ByteWriter().I32(Monsters).I32(987654).I32(2).U8(0));
        // Ends after two bytes, where the messages above carry four bytes of damage and one more.
        // It must be dropped without a number and without a logged error.
        Hear(SV_ATTACK_DAMAGE_NOTIFY2, new ByteWriter().I32(Monsters).I32(_boar).U16(3));
        _play.Run(0.4);
        Assert.Empty(Shown);
        // Nothing shows at 0.4, the first hit shows by 0.54 and the damage of 7 by 0.64, so the
        // numbers are tested for their order as well as their delay.
        _play.Run(0.14);
        Assert.Equal(["GUARD ", "CRITICAL_YEL 120"], Shown);
        _play.Run(0.1);
        Assert.Equal(["GUARD ", "CRITICAL_YEL 120", "NONE 7"], Shown);
        _play.Run(2);
        Assert.Empty(Shown);

        // The counts below are absolute, so effects of the hits above have to be gone first.
        _play.Until(() => _battle.countDispEffect3D() == 0);
        Hear(SV_COMMON_EFFECTS_NOTIFY, EffectOnBoar(424242));
        Assert.Equal(0, _battle.countDispEffect3D());
        // Three equal effects on one boar count as two, so a repeated effect cannot pile up
        // without limit.
        for (int i = 0; i < 3; i++)
        {
            Hear(SV_COMMON_EFFECTS_NOTIFY, EffectOnBoar(Blow));
        }
        Assert.Equal(2, _battle.countDispEffect3D());
        _play.Until(() => _battle.countDispEffect3D() == 0, seconds: 20);

        // What hangs on a character goes with it, also a hit that is still on its way.
        _battle.overwriteStartEffect3D(Casting, Monsters, _boar, 60_000);
        Hear(SV_ATTACK_DAMAGE_NOTIFY2, new ByteWriter().I32(Monsters).I32(_boar).I32(5).U8(0));
        _play.OnServer(me => me.Zone.Remove(me.Zone.Find(Monsters, _boar)!));
        _play.Until(() => _play.Objects.getChara(Monsters, _boar) is null);
        // A hit needed at most 0.54 to show above, so after a whole second a number still on its
        // way would have appeared.
        _play.Run(1);
        Assert.Null(_battle.getCharacterNameBB(Monsters, _boar));
        Assert.Equal(0, _battle.countDispEffect3D());
        Assert.Empty(Shown);
        Assert.Equal(errors, Log.ErrorCount);
    }

    [Fact]
    public void AFightBringsMusicLinesAndNumbersAndEndsWithTheEnemy()
    {
        MusicManager music = Music;
        Assert.NotEmpty(_battle.getCharacterNameBB(Monsters, _boar)!.CharacterName);

        _play.Attack();
        _play.Until(static () => Shown.Length > 0, seconds: 15);
        _play.Until(() => _play.Game.m_linkLine!.contains(Monsters, _boar), seconds: 15);
        Assert.Equal(SoundData.MUSIC_GAMEMAIN_ONBATTLE1, music.getPlayingMusicId(0));
        Assert.Empty(_battle.getCharacterNameBB(Monsters, _boar)!.CharacterName);

        // The target panel goes on naming the enemy while the player chooses whom to heal.
        _play.Press(KeyCode.Digit3);
        _play.Run(0.1);
        Assert.NotEqual(0, _play.Game.m_subTargetId);
        Assert.Empty(_battle.getCharacterNameBB(Monsters, _boar)!.CharacterName);
        _play.Press(KeyCode.Backspace);

        // With one hit point left the next blow that does damage kills, which keeps the wait for
        // the EXP number short.
        _play.OnServer(me => me.Zone.Find(Monsters, _boar)!.Hp = 1);
        _play.Until(static () => Shown.Any(static number => number.StartsWith("EXP", StringComparison.Ordinal)));
        // Both must hold in the same frame, as the music may change later than the battle mode
        // ends.
        _play.Until(() => !_play.Game.isBattleMode() && music.getPlayingMusicId(0) == _play.Game.getGameMainNormalMusicId(), seconds: 8);
        _play.Until(static () => Scene.Find("LinkLine2(Clone)") is null && Scene.Find("LinkLine2") is null, seconds: 8);
    }

    [Fact]
    public void AFirstStrikeAWaitingEffectAndAWarpNeedNoFurtherMessage()
    {
        DrawObjectManagerObject boar = _play.Objects.getChara(Monsters, _boar)!;
        boar.m_firstAttackMotionId = orv3DEngine.ORVPlayerCharacter.MOTION_ATK1;
        boar.m_firstAttackDamage = 9999;
        boar.m_firstAttackDamageSoundId = -1;
        _play.Game.setEnableFirstAutoAttak(true);
        _battle.firstAutoAttack(boar);
        // The second call must not strike again: one 9999 is expected, not two.
        _battle.firstAutoAttack(boar);
        _play.Run(0.6);
        Assert.Equal(["NONE 9999"], Shown);

        // An effect is announced before its character is in view.
        Monster beast = _play.OnServer(me => (Monster)me.Zone.Find(Monsters, _boar)!);
        _play.OnServer(me => me.Zone.Remove(beast));
        _play.Until(() => _play.Objects.getChara(Monsters, _boar) is null);
        Hear(SV_COMMON_EFFECTS_NOTIFY, EffectOnBoar(Casting).U8(1));
        Assert.Null(_battle.findEffect3D(Casting, Monsters, _boar));
        _play.OnServer(me => me.Zone.Add(beast));
        // No second message is sent. The effect heard while the boar was away has to start by
        // itself once the boar is back.
        _play.Until(() => _battle.findEffect3D(Casting, Monsters, _boar) is not null, seconds: 4);

        Hear(SV_BOSS_WARP_EFFECT_NOTIFY, new ByteWriter().I32(Warp).I32(100).I32(Players).I32(_me));
        _play.Until(() => !_play.Game.m_myCharacter!.isVisible(), seconds: 5);
    }

    /// <summary>
    /// Effect counts can be read directly after this call, whereas numbers need frames to pass.
    /// </summary>
    private void Hear(int message, ByteWriter body) => _battle.recvMessage(message, body.Written.ToArray(), body.Length);

    /// <summary>
    /// Names the boar first and the player last, each as a pair of group and id. The writer is
    /// returned open, so a caller can append to the body, as the waiting effect does with one more
    /// byte.
    /// </summary>
    private ByteWriter EffectOnBoar(int effect) => new ByteWriter().I32(effect).I32(100).I32(Monsters).I32(_boar).I32(0).I32(Players).I32(_me);
}

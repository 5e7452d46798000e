/*
 * Puts the client into party, buff and fallen states for the display demos. JoinParty builds
 * member records with Member and SetBuffs, announces them through the game's own message parser
 * and then stores the full records. Fall takes the other way, through a server command, and waits
 * until the client shows the result; Answer reaches into the dialog that follows.
 */
using System.Buffers.Binary;
using Scenes.Play;
using yxMobile;

namespace Scenes.Hud;

/// <summary>States of the field display that the local server does not send by itself.</summary>
public static class FieldSamples
{
    /// <summary>
    /// Members are numbered upwards from here, 9001 to 9004, and the leader's number in the message
    /// is derived from it too.
    /// </summary>
    public const int FirstMember = 9001;

    public static MainScreen Display => MainScreen.Instance!;

    /// <summary>The own character and four others: one too many for the gauges. The second leads.</summary>
    public static void JoinParty(this Playthrough play, string firstName = "Beryl")
    {
        PlayerDataSet[] members =
        [
            Member(0, firstName, job: 1, hp: 92, icons: [4, 7]),
            new() { m_nCharacterID = play.Game.m_myCharacterId },
            Member(1, "ガレス", job: 0, hp: 24, icons: [1, 5, 10, 34, 35]),
            Member(2, "Miu みう", job: 2, hp: 78, icons: []),
            Member(3, "Nobody sees me", job: 4, hp: 50, icons: []),
        ];
        // Index 2 is the member made with index 1, because the own character stands between the
        // first two others.
        members[2].m_refTargetNum = 2;
        members[3].isLinkDead = true;
        // The message is the count, the ids in order and the leader's id: 5, 9001, the own id,
        // 9002, 9003, 9004, 9002. These seven numbers make 28 bytes, each with its byte order
        // reversed from what BitConverter gives.
        int[] numbers = [members.Length, .. members.Select(static member => member.GetCharacterID()), FirstMember + 1];
        byte[] message = [.. numbers.SelectMany(static number => BitConverter.GetBytes(BinaryPrimitives.ReverseEndianness(number)))];
        play.Game.renewPartyMemberFromByte(message, message.Length);
        // Must follow the message, which carries ids alone; the records with names, health and
        // buffs then take the place of what the parser has made.
        play.Game.m_partyMemberInfo = members;
        // Covers each icon that the members above carry, so a new icon there needs a name here.
        foreach ((int icon, string name) in new[] { (1, "Guard Up"), (4, "Strong Arm"), (5, "War Cry"), (7, "Swirl"), (10, "Poison"), (34, "Tailwind"), (35, "Slow") })
        {
            play.Game.m_partyCommonBuffInfo[icon] = new(icon, name, "");
        }
    }

    /// <summary>
    /// Replaces the whole list, so a call without icons clears it. The icon's number serves as the
    /// skill id as well, which keeps the entries distinct as long as the icons are.
    /// </summary>
    public static void SetBuffs(this PlayerDataSet status, params int[] icons) =>
        status.m_buff_detail = [.. icons.Select(static icon => new PlayerDataSet.Buff_Detail { m_skillId = icon, m_iconIndex = icon })];

    public static void Fall(this Playthrough play)
    {
        play.OnServer(static me => new Server.FallCommand().Run(me, ""));
        play.Until(static () => Playthrough.Find<ReviveDeadMessage>() is not null);
        play.Run(0.4);
    }

    /// <summary>A button of the revive dialog that is open.</summary>
    public static Node Answer(int index) => Playthrough.Find<ZQDialogResult>()!.m_buttons[index];

    private static PlayerDataSet Member(int index, string name, int job, int hp, int[] icons)
    {
        // Health counts out of 100. Mana grows by 10 with the index, from 30 to 60 of 60 at index
        // 3, so a higher index would go past the maximum.
        var member = new PlayerDataSet { m_nCharacterID = FirstMember + index, m_nClass = job, m_nHP = hp, m_nMaxHP = 100, m_nMana = 30 + 10 * index, m_nMaxMana = 60 };
        member.SetName(name);
        member.SetLevel(22 + index);
        member.SetBuffs(icons);
        return member;
    }
}

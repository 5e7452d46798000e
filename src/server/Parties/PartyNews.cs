/*
 * Builds the two messages from which a client draws its party: who the members are, and a block of
 * bytes with their values. SendValues fills one image of fixed layout, with a head, one block for
 * each member by WriteMember and a table of the skills behind their buffs, and CodedImage then
 * writes it into the message. The image is made anew for each receiver, because language and
 * nearness depend on who looks. Both methods need a receiver whose Player is not null.
 */
using System.Numerics;
using Wire;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells clients who is in the party, and how they are.</summary>
internal static class PartyNews
{
    // The image: a head, the members, and the effects that any of them has
    private const int HeadSize = 36, MemberSize = 2336, EffectsAt = HeadSize + Party.Most * MemberSize, EffectSize = 180, MostEffects = 40;
    /// <summary>
    /// Offsets count from the start of a member's block. 20 worn pieces of 71 bytes end at 391 +
    /// 1420 = 1811, just before the text at 1812, and 10 buffs of 36 bytes end at 1956 + 360 =
    /// 2316, where the last flag stands. Higher limits would overwrite those values.
    /// </summary>
    private const int WornAt = 391, WornSize = 71, MostWorn = 20, BuffsAt = 1956, BuffSize = 36, MostBuffs = 10;
    /// <summary>
    /// The widths fill the gaps between offsets: the name at 28 takes 82 and ends at 110, where the
    /// name's id begins.
    /// </summary>
    private const int NameWidth = 82, NameIdWidth = 10, AccountWidth = 66, EffectNameWidth = 42, ExplanationWidth = 130, Percent = 100, ImageId = 4;

    public static void SendMembers(Character to, IReadOnlyList<Being> members) => to.Player!.Send(SV_PARTYLIST_NOTIFY, message =>
    {
        message.List("members", members, static (one, member) => one.Number("id", member.Id));
        // Party.Release sends an empty list to a player who is out of the party, and then there is
        // no first member to name as leader.
        if (members.Count > 0)
        {
            message.Number("leader", members[0].Id);
        }
    });

    public static void SendValues(Character to, IReadOnlyList<Being> members)
    {
        // 36 + 4 * 2336 + 40 * 180 = 16580 bytes whatever the size of the party; blocks without a
        // member stay zero.
        byte[] image = new byte[EffectsAt + MostEffects * EffectSize];
        string language = to.Player!.Language;
        // Distinct comes before Take, so a skill that several members have uses up one of the 40
        // rows.
        Skill[] effects = [.. members.SelectMany(static member => member.State<Buffs>().All).Select(static buff => buff.Skill).Distinct().Take(MostEffects)];
        new ImageBytes(image).U8(0, members.Count).U8(1, effects.Length);
        for (int i = 0; i < members.Count; i++)
        {
            // The second member's block begins at 36 + 2336 = 2372. More members than Party.Most
            // would run into the effects.
            WriteMember(new(image, HeadSize + i * MemberSize), members[i], to);
        }
        for (int i = 0; i < effects.Length; i++)
        {
            new ImageBytes(image, EffectsAt + i * EffectSize)
                .I32(4, effects[i].Id)
                .Text(8, effects[i].Name.In(language), EffectNameWidth)
                .Text(50, effects[i].Name.In(language), ExplanationWidth);
        }
        to.Player.Send(SV_PARTY_STATUS_NOTIFY10, message =>
            CodedImage.Write(message.Raw, image, ImageId, wide: false, frame: 1));
    }

    private static void WriteMember(ImageBytes values, Being member, Character viewer)
    {
        string language = viewer.Player!.Language;
        Character like = Character.Like(member);
        Strength strength = like.Strength;
        // A Traveller counts as here, since only a Character without a Player fails the pattern.
        bool isHere = member is not Character { Player: null }, isNear = member.Zone == viewer.Zone;
        Vector3 place = isNear ? member.Position : Vector3.Zero; // by that the client knows who is in another zone
        values.I32(0, member.Id)
            .I32(4, member.Level)
            .I32(8, like.Class)
            .I32(12, member.Hp)
            .I32(16, member.MostHp)
            .I32(20, like.Mp)
            .I32(24, like.MostMp)
            .Text(28, member.Name.In(language), NameWidth)
            .Text(110, member.NameId, NameIdWidth)
            .I32(120, (int)place.X)
            .I32(124, (int)place.Y)
            .I32(128, (int)place.Z)
            .I32(132, member.Level)
            .U8(218, isNear ? 0 : 1) // gets no share of rewards
            .U8(231, isHere ? 1 : 0)
            .I32(232, member.Zone.Id)
            .Text(236, member.Zone.Name.In(language), NameWidth)
            .I32(318, strength.Attack)
            .I32(322, strength.Defence)
            .I32(326, strength.Magic)
            .I32(334, member.Model)
            .U16(339, Percent)
            .U16(383, member.Look.Face)
            .U16(385, member.Look.Hair)
            .U16(387, member.Look.HairColour)
            .Text(1812, member.ViewId, AccountWidth)
            .Text(1878, member.AccountId, AccountWidth)
            .I32(1944, member.Look.Skin)
            .I32(1948, member.Look.SkinShadow)
            .U8(2316, isHere ? 0 : 1);
        Worn[] worn = [.. member.Wears.Take(MostWorn)];
        // The count stands in the byte just before the first piece, at 390.
        values.U8(WornAt - 1, worn.Length);
        for (int i = 0; i < worn.Length; i++)
        {
            values.From(WornAt + i * WornSize)
                .U16(0, worn[i].Attach)
                .I32(2, worn[i].Model)
                .I32(6, worn[i].Texture)
                .U16(10, worn[i].WeaponType)
                .U8(12, worn[i].HeadFlag);
        }
        Buff[] buffs = [.. member.State<Buffs>().All.Take(MostBuffs)];
        values.U8(1952, buffs.Length);
        for (int i = 0; i < buffs.Length; i++)
        {
            // Left loses its fraction here: 9.7 is sent as 9.
            values.From(BuffsAt + i * BuffSize)
                .I32(0, buffs[i].Skill.Id)
                .I32(4, buffs[i].Skill.Id)
                .I32(12, buffs[i].Skill.BuffIcon)
                .I32(16, (int)buffs[i].Left);
        }
    }
}

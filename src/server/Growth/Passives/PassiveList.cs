using static Wire.ProtocolIds;

namespace Server;

/// <summary>The passive skills that a character has.</summary>
public sealed class PassiveList : IGameRequest
{
    private const int Found = 1;

    public int Id => CL_PASSIVE_SKILL_LIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_PASSIVE_SKILL_LIST_NOTIFY, to => to
        .Number("result", Found)
        .List("skills", Passive.Of(player.Here).ToArray(), static (entry, skill) => entry
            .Number("id", skill.Id)
            .Text("name", skill.Name)
            .Text("about", skill.About)
            .Short("icon", skill.Icon)
            .Number("class", skill.Class)
            .Byte("kept", skill.Kept)));
}

using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells an arriving character its emotes and its favourites.</summary>
public sealed class EmoteList : IFeature
{
    private const int Motion = 1, Stamp = 2;

    public void Entered(Character character) => character.Player!.Send(SV_CHARACTER_EMOTE_DATA_NOTIFY2, to => to
        .List("emotes", Emote.All, static (list, emote) => list.Block("emote", one => one
            .Number("id", emote.Id)
            .Number("type", emote.IsStamp ? Stamp : Motion)
            .Number("motion or feeling", emote.Number)
            .Number("effect", 0)
            .Number("effect scale", 100)
            .Number("sound", 0)
            .Number("flags", 0)
            .TextZ("name", emote.Name)
            .TextZ("line", emote.Line)))
        .List("favourites", character.State<EmoteState>().Favourites, static (list, id) => list.Block("favourite", one => one
            .Byte("unused", 0)
            .Number("id", id))));
}

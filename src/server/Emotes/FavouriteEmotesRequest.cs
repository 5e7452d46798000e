using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has changed the favourite slots.</summary>
public sealed class FavouriteEmotesRequest : IGameRequest
{
    public int Id => CL_EMOTE_REGISTER_FAVORITE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        EmoteState state = player.Here.State<EmoteState>();
        int[] slots = Array.ConvertAll(fields.Text("favourites").Split(','), static text =>
            int.TryParse(text, out int id) && (id == 0 || Emote.Find(id) is not null) ? id : throw Fields.Bad("favourites"));
        state.Favourites = slots.Length == state.Favourites.Length ? slots : throw Fields.Bad("favourites");
    }
}

using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player changes what others find of the character.</summary>
public sealed class SearchProfileRequest : IGameRequest
{
    private const int Saved = 1;

    public int Id => CL_PLSEARCH_SETTING_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        SearchProfile profile = SearchProfile.Of(player.Here);
        profile.Wish = SearchProfile.WishOf(fields.Number("purpose"));
        fields.Number("classes");
        profile.Message = fields.Line("message");
        player.Send(SV_PLSEARCH_SETTING_RESULT, to => to.Number("character", player.Here.Id).Number("result", Saved));
    }
}

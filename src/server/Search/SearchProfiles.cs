namespace Server;

/// <summary>Tells each player who comes into the world what others find of the character.</summary>
public sealed class SearchProfiles : IFeature
{
    public void Entered(Character character) => character.Player!.Send(Wire.ProtocolIds.SV_PLSEARCH_NOWSETTING_NOTIFY, to => to
        .Number("character", character.Id)
        .Number("wish", SearchProfile.Of(character).Wish)
        .Text("message", SearchProfile.Of(character).Message));
}

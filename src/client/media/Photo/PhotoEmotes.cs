namespace ScreenShot;

/// <summary>The emotes that both photo modes offer, and how the own character plays them.</summary>
internal static class PhotoEmotes
{
    /// <summary>Sitting, bowing and waving last: the game state's flags drive them, and tell the others. Anything else is played once.</summary>
    public static void Play(EmoteData emote)
    {
        Game.TakePosture(emote.Param);
        if (emote.Param is not (ORVPlayerCharacter.MOTION_SITDOWN or ORVPlayerCharacter.MOTION_BYE or ORVPlayerCharacter.MOTION_BOW))
        {
            Game.startMyEmote(emote.Param, emote.VEffectId, emote.VEffectScale, emote.SoundEffectId);
            Requests.clientCharacterEmoteRequest(emote.EmoteId);
        }
    }
}

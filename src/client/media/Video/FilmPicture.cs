namespace yxMobile;

/// <summary>How a film shows over the whole screen.</summary>
internal static class FilmPicture
{
    /// <summary>As large as the screen allows, in the film's own shape. Once a frame: the window may change.</summary>
    public static void ShowFilm(this Picture picture, VideoPlayer player)
    {
        picture.Texture = player.Output;
        if (player.Output is { } film)
        {
            Vector2 room = UiRoot.ScreenSize;
            float scale = Math.Min(room.X / film.Width, room.Y / film.Height);
            picture.SetSize((int)(film.Width * scale), (int)(film.Height * scale));
        }
    }
}

namespace yxMobile;

/// <summary>Shows a movie's pictures as soon as there are any.</summary>
internal sealed class MoviePicture : Behaviour
{
    public required VideoPlayer Player { get; init; }
    public required Picture Picture { get; init; }

    protected override void Frame() => Picture.ShowFilm(Player);
}

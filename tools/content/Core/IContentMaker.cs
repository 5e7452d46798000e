namespace ContentBuilder.Core;

/// <summary>
/// Makes one kind of content. Every class of this assembly that implements it and has a constructor without parameters is found and
/// run on each build, side by side with the others: keep no changeable statics, and let random numbers start from a fixed seed.
/// </summary>
public interface IContentMaker
{
    void Make(ContentOutput output);
}

namespace Server;

/// <summary>One thing that the client asks over the web. A class that implements it is found by itself.</summary>
public interface IWebRequest
{
    /// <summary>As in the client's table of addresses.</summary>
    string Path { get; }

    /// <returns>A <see cref="Page"/>, a <see cref="Redirect"/>, or anything that becomes JSON.</returns>
    object Answer(Fields fields, LocalWorld world);
}

namespace Engine;

/// <summary>Why a draw call took in no more than it did.</summary>
public enum BatchEnd
{
    /// <summary>Nothing was left to draw.</summary>
    Last,

    /// <summary>The next thing needs another program or mode.</summary>
    Shader,

    /// <summary>The same program with another texture or other values.</summary>
    Material,

    Mesh,

    /// <summary>The next one would fit, but something see-through lies between them.</summary>
    Order,

    /// <summary>Another clip rectangle.</summary>
    Clip,

    /// <summary>A buffer was full.</summary>
    Full,
}

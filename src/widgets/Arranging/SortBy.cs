namespace Widgets;

/// <summary>The order in which children are arranged.</summary>
public enum SortBy
{
    /// <summary>As they lie in the tree.</summary>
    Tree,
    Name,

    /// <summary>By their place, from left to right.</summary>
    Horizontal,

    /// <summary>By their place, from top to bottom.</summary>
    Vertical
}

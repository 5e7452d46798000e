namespace orv3DEngine;

/// <summary>Keeps model resources loaded.</summary>
public interface IORV3DResource
{
    bool initialize();

    bool cleanup();

    bool exit();
}

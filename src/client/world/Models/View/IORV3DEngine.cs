namespace orv3DEngine;

/// <summary>The view into the world.</summary>
public interface IORV3DEngine
{
    bool initialize(Graphics g);

    void setView(Matrix view);
}

namespace yxMobile;

/// <summary>The view into the world.</summary>
public interface IORV3DEngine
{
    void setView(Matrix view);
}

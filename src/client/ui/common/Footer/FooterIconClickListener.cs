namespace yxMobile;

/// <summary>Hears which icon of the footer was pressed.</summary>
public interface FooterIconClickListener
{
    void OnClickIcon(int index);
}

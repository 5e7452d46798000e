namespace yxMobile;

/// <summary>Hears which face, hair style or colour was chosen.</summary>
public interface CharaMakeItemClickListener
{
    void OnClickItem(int mode, int index);
}

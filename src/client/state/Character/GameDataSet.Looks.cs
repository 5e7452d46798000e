namespace yxMobile;

/// <summary>The looks of the player's character, and of what it has turned into.</summary>
public sealed partial class GameDataSet
{
    /// <summary>0 a man, 1 a woman.</summary>
    public int m_mySex;
    public int m_myFace, m_myHairType, m_myHairColor;
    public Colour m_mySkinBaseColor, m_mySkinShadowColor;

    public int m_myModelHairType, m_myModelHairColor;
    public Colour m_myModelSkinBaseColor, m_myModelSkinShadowColor;
    public AttachData[] m_myModelAttach = [];

    /// <summary>How high the camera aims and stands.</summary>
    public int m_myCamAtOfsY, m_myCamLookOfsY;
}

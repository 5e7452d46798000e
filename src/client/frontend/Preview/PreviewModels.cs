using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>Builds the models that previews show. All of it loads in the background while the model is advanced.</summary>
public static class PreviewModels
{
    private const string Label = "charaSel";

    public static int BodyOf(int sex) => ORVPlayerCharacter.MODEL_MAN + GameDataSet.getSexModelAddIndex(sex);

    /// <summary>A character of the account, with all that it wears. The caller destroys it.</summary>
    public static ORVPlayerCharacter Of(CharaSelOne one)
    {
        ORVPlayerCharacter model = Rebuild(new(), BodyOf(one.m_sex), one.m_skinBaseColor, one.m_skinShadowColor);
        Shape(model, one.m_classId, one.m_face, one.m_hairType, one.m_hairColor);
        Dress(model, one.m_equip);
        return model;
    }

    /// <summary>Gives a model a new, bare body.</summary>
    public static ORVPlayerCharacter Rebuild(ORVPlayerCharacter model, int body, Colour skin, Colour skinShadow, string label = Label)
    {
        model.m_asyncNoWait = true;
        model.m_async = true;
        model.m_enableStompSmoke = model.m_enableShaderGlow = false;
        model.create();
        model.setSkinColor(skin, skinShadow, force: false);
        GameDataSet.createHumanModel(model, body, null, label, startAlpha: 1, goalAlpha: 1);
        return model;
    }

    public static void Shape(ORVPlayerCharacter model, int classId, int face, int hairType, int hairColor)
    {
        model.setFace(face);
        model.setHair(hairType, hairColor);
        model.setBaseTexture(GameDataSet.getClassTextureNo(classId), GameDataSet.getClassTextureNo(classId));
    }

    public static void Dress(ORVPlayerCharacter model, EquipOne[]? equipment)
    {
        foreach (EquipOne piece in equipment ?? [])
        {
            if (piece.m_attachId is >= 0 and < ORVPlayerCharacter.ATTACH_ID_MAX)
            {
                model.setAttachItem(piece.m_attachId, piece.m_modelId, piece.m_headFlag, piece.m_texId, piece.m_weaponType, piece.m_equipType,
                    "CharacterSelect", piece.m_ugcResourceName);
            }
        }
    }
}

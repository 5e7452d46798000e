/*
 * Carries out the game's commands for a model. recvMessage picks the case by messageID, reads the
 * values by their PN names and hands them to the method that does the work. CreateObj has to come
 * first, as it makes the engine object without which HangOnBody, SetTag and SetAmbientColor return
 * at once. The callback is passed on for CreateObj only, and an unknown id throws.
 */
using System.Globalization;

namespace zq3d;

/// <summary>The commands of the game's side. A value that is missing or of another type is an error of the sender.</summary>
public sealed partial class LinkModel
{
    private static readonly Property s_colour = "_Color";

    public override void recvMessage(MessageParam param, EngineLink.MessageCallback? callback)
    {
        switch (param.messageID)
        {
            case MID.CreateObj:
                CreateObject(param, callback);
                break;
            // This case has to stand before the plain SetParent below. Without a bone name that is
            // a string, or without an AttachId, the message falls through to that one and nothing
            // is moved.
            case MID.SetParent when param.GetValueOrDefault(PN.BoneName) is string bone && param.ContainsKey(PN.AttachId):
                HangOnBody(bone, param.Text(PN.AttachId));
                break;
            case MID.SetParent or MID.DestroyObj: // the object goes when its link is removed
                break;
            case MID.ChangeAnimation:
                ChangeAnimation(param.Get<string>(PN.AnimNo));
                break;
            case MID.SetTexture:
                // An AttachId that does not parse as a whole number is passed on as 0.
                SetTextures((TextureArray.TextureInfoArray?)param[PN.TextureArray], param.Text(PN.UgcResourceName),
                    int.TryParse(param.Text(PN.AttachId), CultureInfo.InvariantCulture, out int attachId) ? attachId : 0);
                break;
            case MID.SetTag:
                SetTag(param.Get<string>(PN.TagName), param.Get<int>(PN.CharaID), param.Get<int>(PN.GroupID));
                break;
            case MID.EndEffect:
                endEffect();
                break;
            case MID.SetAmbientColor:
                // Eight hex digits fill the int, so "80FF4000" is accepted and comes out negative;
                // SetAmbientColor uses only its bytes. A leading "#" or "0x" makes the parse
                // throw.
                SetAmbientColor(int.Parse(param.Get<string>(PN.AmbientColor), NumberStyles.HexNumber, CultureInfo.InvariantCulture));
                break;
            case MID.CharacterName:
                setCharacterName(param.Text(PN.CharacterName));
                break;
            case MID.SetSkinColor:
                TakeSkinColours(param);
                ChangeSkinColor();
                break;
            default:
                throw new ArgumentException($"A model knows no command {param.messageID}.", nameof(param));
        }
    }

    private void SetTag(string tag, int character, int group)
    {
        if (engineObject is not { } node)
        {
            return;
        }
        // Read before the tag is overwritten, so a repeated message refreshes the ids but does not
        // set the player up again.
        bool isNew = node.Tag != tag;
        node.Tag = tag;
        characterID = character;
        groupID = group;
        ModelBehaviour? behaviour = node.Get<ModelBehaviour>();
        GiveIds(behaviour?.GetParam<CharacterParam>());
        if (isNew && tag == EngineUtil.Tag.player)
        {
            // The own character starts out unclickable; EngineUtil.setPlayerTouchEnable finds it
            // by this tag and can enable its colliders later.
            setColliderEnable(false);
            behaviour?.setupPlayer();
        }
        Player?.AlwaysRun = true;
    }

    private void SetAmbientColor(int argb)
    {
        if (engineObject is null)
        {
            return;
        }
        initMaterial();
        var tint = new Overrides();
        // From the top the bytes are alpha, red, green and blue: 0x80FF4000 gives red 255, green
        // 64, blue 0 and alpha 128. The byte casts drop the sign bits that the shift by 24 brings
        // in.
        tint.Set(s_colour, Colour.FromBytes((byte)(argb >> 16), (byte)(argb >> 8), (byte)argb, (byte)(argb >> 24)));
        // Goes through the whole tree, so parts hung on the bones are tinted too, inactive ones
        // included.
        foreach (Renderer renderer in Below<Renderer>.Of(engineObject))
        {
            renderer.Override(tint);
        }
    }

    /// <summary>Ids of the commands.</summary>
    public static class MID
    {
        public const int CreateObj = 1, SetParent = 2, DestroyObj = 3, ChangeAnimation = 4, SetTexture = 5;
        public const int SetTag = 6, EndEffect = 7, SetAmbientColor = 8, CharacterName = 9, SetSkinColor = 10;
    }

    /// <summary>Names of the commands' values.</summary>
    public static class PN
    {
        /// <summary>
        /// Each value is the constant's own name, so renaming a constant also changes the key that
        /// a message has to use.
        /// </summary>
        public const string ModelId = nameof(ModelId);
        public const string ModelHeadFlag = nameof(ModelHeadFlag);
        public const string ModelName = nameof(ModelName);
        public const string EngineObject = nameof(EngineObject);
        public const string TextureFilterMode = nameof(TextureFilterMode);
        public const string EnableStompSmoke = nameof(EnableStompSmoke);
        public const string EnableShaderGlow = nameof(EnableShaderGlow);
        public const string SkinBaseColor = nameof(SkinBaseColor);
        public const string SkinShadowColor = nameof(SkinShadowColor);
        public const string ShadowOnly = nameof(ShadowOnly);
        public const string UgcResourceName = nameof(UgcResourceName);
        public const string IsInitPos = nameof(IsInitPos);
        public const string Position = nameof(Position);
        public const string Rotation = nameof(Rotation);
        public const string LocalScale = nameof(LocalScale);
        public const string BoneName = nameof(BoneName);
        public const string AttachId = nameof(AttachId);
        public const string AnimNo = nameof(AnimNo);
        public const string TextureArray = nameof(TextureArray);
        public const string TagName = nameof(TagName);
        public const string CharaID = nameof(CharaID);
        public const string GroupID = nameof(GroupID);
        public const string EndEffect = nameof(EndEffect);
        public const string AmbientColor = nameof(AmbientColor);
        public const string CharacterName = nameof(CharacterName);
    }

    /// <summary>Names of watched calls.</summary>
    public static class CN
    {
        public const string MdlBase_draw = "MdlBase_draw";
    }
}

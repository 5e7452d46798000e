/*
 * Carries out CreateObj: CreateObject stores the message's values in the link, copies the template
 * from the resource pool to below the node of all models, and sets the copy up. SetUp(node)
 * collects behaviours and renderers, then calls SetUp(node, behaviour) for each behaviour, where
 * typeFlag decides on character components, a target circle or map fog. Fields such as m_doi,
 * m_stompSmoke and m_bodyMesh are filled on the way for the link's other methods. At the end the
 * callback receives the same message, to which the new node has been added.
 */
namespace zq3d;

/// <summary>Making the engine object from its template, and wiring up what the package brings.</summary>
public sealed partial class LinkModel
{
    /// <summary>The node of the scene that holds all models.</summary>
    public const string RootName = "LinkCharacters";

    private const string TargetCirclePath = "effect/target_circle/target_circle_prefab";
    private const string BodyNode = "ch1:body", FaceNode = "ch1:face", LegNode = "ch1:leg", SkirtNode = "ch1:skirt";

    /// <summary>A node with fewer materials has no eyes and mouth of their own.</summary>
    private const int MaterialsOfBodyWithFace = 4, MaterialsOfFace = 3;

    private void CreateObject(MessageParam param, EngineLink.MessageCallback? callback)
    {
        modelId = param.Text(PN.ModelId);
        modelName = param.Get<string>(PN.ModelName);
        textureFilterMode = param.Get<TextureFilter>(PN.TextureFilterMode);
        enableStompSmoke = param.Get<int>(PN.EnableStompSmoke) == 1;
        enableShaderGlow = param.Get<int>(PN.EnableShaderGlow) == 1;
        m_shadowOnly = param.Get<int>(PN.ShadowOnly) == 1;
        TakeSkinColours(param);
        if (PoolLookup.Peek<Node>(modelName, REF_NAME) is not { } template)
        {
            // The values above stay set, but no engine object is made and the callback is not
            // called.
            return;
        }
        try
        {
            Node node = Instantiate(template, param);
            // Stored before SetUp, so the callback finds the node even when SetUp throws halfway.
            param[PN.EngineObject] = node;
            SetUp(node);
        }
        catch (Exception e) // what stands of a faulty package is still shown
        {
            Log.Exception($"Model {modelId} \"{modelName}\"", e);
        }
        PartsChanged();
        callback?.Invoke(param);
    }

    private Node Instantiate(Node template, MessageParam param)
    {
        // The field is set together with the copy, so a failure in the lines below still leaves
        // the link its node.
        Node node = engineObject = template.Copy(Scene.Find(RootName));
        if (param.GetValueOrDefault(PN.IsInitPos) is true)
        {
            node.Position = param.Get<Vector3>(PN.Position);
            node.Rotation = param.Get<Quaternion>(PN.Rotation);
            node.LocalScale = param.Get<Vector3>(PN.LocalScale);
        }
        // A copy named "wolf" with the id 17 becomes "wolf:17", which tells copies of one template
        // apart.
        node.Name = $"{node.Name}:{node.Id}";
        return node;
    }

    private void SetUp(Node node)
    {
        // CollectBelow adds to the list it is given, so entries of an earlier object have to go
        // first.
        behaviours.Clear();
        renderers.Clear();
        node.CollectBelow(behaviours);
        node.CollectBelow(renderers, inactiveToo: true);
        replaceShader(renderers);
        setVisible(false); // until it is drawn
        // Needed before the loop, where FillObjectInfo writes to m_doi for each behaviour.
        m_doi = node.Add<DrawObjectInfo>();
        foreach (ModelBehaviour behaviour in behaviours)
        {
            SetUp(node, behaviour);
        }
        foreach (Collider collider in Below<Collider>.Of(node))
        {
            if (NameHas(collider.Node, BodyCollider))
            {
                collider.Enabled = false;
            }
        }
        attachParticle(modelScale);
        setVisibleEffect(false);
        if (m_shadowOnly)
        {
            setShadowOnly(true);
        }
    }

    private void SetUp(Node node, ModelBehaviour behaviour)
    {
        behaviour.modelScale = modelScale;
        FillObjectInfo(m_doi!);
        if ((behaviour.typeFlag & ModelBehaviour.Type.MaskCharacter) != 0)
        {
            SetUpCharacter(node);
        }
        FindBodyParts();
        // An exact comparison, unlike the bit tests around it: a behaviour with further flags gets
        // no circle. The circle waits inactive, and is null when its template does not load.
        if (behaviour.typeFlag == ModelBehaviour.Type.TargetCircle)
        {
            targetCircle = ZQResources.Load<Node>(TargetCirclePath, isUsedLocalizeAssets: true)?.Copy();
            targetCircle?.Active = false;
        }
        if ((behaviour.typeFlag & ModelBehaviour.Type.MapObj) != 0)
        {
            foreach (Material material in renderers.SelectMany(static renderer => renderer.Shared).OfType<Material>())
            {
                ModelBehaviour.ApplyMapFog(material);
            }
        }
    }

    private void FillObjectInfo(DrawObjectInfo info)
    {
        const int Percent = 100;
        info.m_characterGroupId = groupID;
        info.m_characterId = characterID;
        // Whole percent, with the rest cut off: 1.5 gives 150 and 0.125 gives 12.
        info.m_modelScale = (int)(modelScale * Percent);
        info.m_nameHeight = nameHeight;
        info.m_b1st = false;
    }

    private void SetUpCharacter(Node node)
    {
        setID(characterID, groupID);
        animationNumberMapper = node.GetOrAdd<AnimationNumberMapper>();
        if (enableStompSmoke)
        {
            m_stompSmoke = node.GetOrAdd<StompSmoke>();
            // Groups of 0 and below make no stomp sound, and neither do monsters.
            m_stompSmoke.m_isEnableStompSound = groupID is >= 1 and not GameDataSet.OBJECT_GROUP_MONSTER;
            // A flag that is already set stays set, whatever the group is.
            m_stompSmoke.m_isStandalone |= groupID == GameDataSet.OBJECT_GROUP_NPC;
        }
        if (enableShaderGlow)
        {
            m_shaderGlow = node.GetOrAdd<ShaderGlowORV>();
            // The object may have been selected before its model was made, so the light is
            // switched on here in that case.
            if (Objects.getSelect()?.m_sprite?.findLinkModel() == this)
            {
                m_shaderGlow.lightOn();
            }
        }
    }

    private void FindBodyParts()
    {
        // Drops the eye of an earlier object; AnimateFace sets it again only for a renderer with
        // enough materials.
        m_cacheAnimEye = null;
        foreach (Renderer renderer in renderers)
        {
            switch (renderer.Node.Name)
            {
                case BodyNode:
                    AnimateFace(renderer, MaterialsOfBodyWithFace);
                    m_bodyMesh = renderer as SkinRenderer;
                    break;
                case FaceNode:
                    AnimateFace(renderer, MaterialsOfFace);
                    m_faceMesh = renderer as SkinRenderer;
                    m_faceDefaultMesh = m_faceMesh?.Mesh;
                    break;
                case LegNode:
                    m_legMesh = renderer as SkinRenderer;
                    break;
                // The last matching material counts; without one the skirt fields keep their
                // values.
                case SkirtNode when Array.FindLast(renderer.Shared, static material => material?.Name.Contains("body_skirt") == true) is { } skirt:
                    m_materialSkirt = skirt;
                    m_rendererSkirt = renderer;
                    break;
            }
        }
    }

    private void AnimateFace(Renderer renderer, int leastMaterials)
    {
        // A body with 3 materials is skipped, while a face node with 3 is animated.
        if (renderer.Shared.Length < leastMaterials)
        {
            return;
        }
        CharacterAnimationEye eye = m_cacheAnimEye = renderer.Node.GetOrAdd<CharacterAnimationEye>();
        CharacterAnimationMouth mouth = renderer.Node.GetOrAdd<CharacterAnimationMouth>();
        foreach (Material material in renderer.Own.OfType<Material>())
        {
            // Part of the name is enough, and a material fills one role at most. If two fit the
            // same role, the later one stays.
            if (material.Name.Contains("face00_mouth"))
            {
                mouth.m_material = material;
            }
            else if (material.Name.Contains("face00_eye_right"))
            {
                eye.m_materialRight = material;
            }
            else if (material.Name.Contains("face00_eye_left"))
            {
                eye.m_materialLeft = material;
            }
        }
    }
}

/*
 * Loads a character with its weapon, or a lone weapon, and sets it before the camera. The two
 * Create methods clear the old model, hand the request to CharacterFactory and start Load, which
 * waits for the bundles and then calls SetCharacter or SetWeapon by _type. These read _id and
 * _wepId only then, so one load may run at a time. A character's weapon also enters the list from
 * which ChangeMainWeapon picks.
 */
using System.Numerics;

namespace Veylorn;

// Characters and lone weapons.
public sealed partial class CharaModelWithRenderTexture
{
    /// <summary>What a character does when it appears.</summary>
    eCharaMotionState _normalWalkMotion;

    int _id, _wepId;
    CharaInfoMotionEvent? _motionEvent;
    CharaModelEffectCtrl? _modelEffectCtrl;
    Routine? _loading;

    /// <param name="weaponId">-1 for the character's own.</param>
    public void CreateCharaModel(int cid, int weaponId)
    {
        (_id, _wepId, _type) = (cid, weaponId, ModelType.Character);
        DestroyModel();
        CharacterFactory.LoadCharacter(cid, weaponId, isCacheable: false, eCharaType.PLAYER, isDownloadOnly: false);
        _weaponModelList.TryAdd(weaponId, null);
        BeginLoading();
    }

    public void CreateWeaponModel(int weaponId)
    {
        (_id, _type) = (weaponId, ModelType.Weapon);
        DestroyModel();
        CharacterFactory.LoadWeapon(weaponId, isCacheable: false, isDownloadOnly: false);
        BeginLoading();
    }

    /// <summary>Gives up what is being loaded.</summary>
    public void StopCoroutines()
    {
        _loading?.Stop();
        _weaponChange?.Stop();
    }

    void BeginLoading()
    {
        // An older Load would wake up with the new numbers and build the same model a second time.
        _loading?.Stop();
        // Furniture still on its way loses its root, and AddPart then leaves it out.
        _loadingRoot?.DestroyNow();
        _loading = StartRoutine(Load());
    }

    IEnumerator Load()
    {
        SequenceManager.ShowProgressIcon(true);
        try
        {
            yield return WaitForBundles();
            if (_type == ModelType.Character)
                SetCharacter();
            else if (_type == ModelType.Weapon)
                SetWeapon();
        }
        finally
        {
            // In a finally block, so that the icon also goes when building the model throws.
            SequenceManager.ShowProgressIcon(false);
        }
    }

    /// <summary>A model is made of many files, and the manager can only say when there is nothing left to do.</summary>
    static IEnumerator WaitForBundles()
    {
        // Waits one frame even if nothing is asked for. The number covers all requests, so loads
        // started elsewhere prolong the wait.
        do
            yield return null;
        while (AssetBundleManager.Get().GetLoadRequestNum() > 0);
    }

    void SetCharacter()
    {
        FaceCharacter();
        // Without a body nothing is set and IsModelSet stays false.
        if (CharacterFactory.CreateCharacter(eCharaType.PLAYER, _id, _wepId) is not [{ } body, var weapon, _])
            return;
        _model3D = body;
        SceneObjectUtil.SetParent(body, _modelTransform, Vector3.Zero);
        // Never smaller than 1: a missing entry or a scale of 0 gives 1, while 2 stays 2.
        body.LocalScale = new(Math.Max(1, DataManager.chara.get(_id)?.modelscale ?? 1));
        _modelTransform.LocalRotation = AtAnAngle;
        _nowStateName = $"{_normalWalkMotion}";
        body.Get<ClipPlayer>()?.CrossFade(_nowStateName);

        // Entered before ChangeMainWeapon, which would otherwise load the weapon once more.
        _weaponModelList[_wepId] = weapon;
        body.SetLayer(Player);
        ChangeMainWeapon(_wepId);
        _motionEvent = body.Add<CharaInfoMotionEvent>();
        _motionEvent.Initialize(this);
        _modelEffectCtrl = new() { _parentNode = body };
    }

    /// <summary>The weapon lies along z and is seen from above, no longer than the picture allows.</summary>
    void SetWeapon()
    {
        // Two degrees seen from a height of 30 cover about 1.05 units, which is why a length of 1
        // is the limit below.
        PlaceCamera(new(0, 30, 0.4f), Angles.About(Vector3.UnitY, 37) * Angles.About(Vector3.UnitX, 90), fieldOfView: 2, near: 28, far: 33);
        if (CharacterFactory.CreateWeapon(_id) is not { } weapon)
            return;
        _model3D = weapon;
        SceneObjectUtil.SetParent(weapon, _modelTransform, Vector3.Zero);
        weapon.LocalScale = Vector3.One;
        weapon.SetLayer(Player);
        if (WeaponLength.Of(weapon, _id) is not { } length)
            return;
        // A length of 2 is halved; a length of 1 or less stops at 0.8, so that small weapons
        // aren't blown up.
        var scale = MathF.Min(1 / length.Size, 0.8f);
        // Brings the weapon's middle to z 0.4, right under the camera. With middle 0.5 and scale
        // 0.5 this is 0.65; the weapon sits at -0.5 and its middle 0.25 further, which makes 0.4.
        _modelTransform.LocalPosition = new(0, 0, length.Middle + 0.4f - scale * length.Middle);
        weapon.LocalScale = new(scale);
        weapon.LocalPosition = new(0, 0, -length.Middle);
    }

    /// <summary>From afar, as the drawn figures are seen: a near camera would bend them.</summary>
    public void FaceCharacter() => PlaceCamera(new(0, 1, 40), Angles.About(Vector3.UnitY, 180), fieldOfView: 3, near: 30, far: 50);

    /// <summary>
    /// Also undoes shift and turn of the model's parent, so callers have to set their own
    /// afterwards.
    /// </summary>
    void PlaceCamera(Vector3 position, Quaternion rotation, float fieldOfView, float near, float far)
    {
        (_camera3D.Object.LocalPosition, _camera3D.Object.LocalRotation) = (position, rotation);
        (_camera3D.FieldOfView, _camera3D.Near, _camera3D.Far) = (fieldOfView, near, far);
        (_modelTransform.LocalPosition, _modelTransform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }
}

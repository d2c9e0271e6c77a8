namespace Veylorn;

// The weapon in the character's hand.
public sealed partial class CharaModelWithRenderTexture
{
    /// <summary>Those made for the character, by weapon. They hang on the body and go with it; what has gone counts as missing.</summary>
    readonly Dictionary<int, SceneObject?> _weaponModelList = [];
    /// <summary>Weapons that have no model: loading them again would change nothing.</summary>
    readonly HashSet<int> _withoutModel = [];

    Routine? _weaponChange;

    public void ChangeMainWeapon(int wepId)
    {
        if (!_model3D)
            return;
        if (_weaponModelList.GetValueOrDefault(wepId) || _withoutModel.Contains(wepId))
        {
            if (wepId < 1)
                return;
            foreach (var (id, weapon) in _weaponModelList)
                if (weapon)
                    weapon.Active = id == wepId;
            _model3D.SetLayer(Player);
            _wepId = wepId;
            return;
        }
        _wepId = wepId;
        CharacterFactory.LoadWeapon(wepId, isCacheable: false, isDownloadOnly: false);
        _weaponChange?.Stop();
        _weaponChange = StartRoutine(LoadWeapon(wepId));
    }

    IEnumerator LoadWeapon(int wepId)
    {
        yield return WaitForBundles();
        if (!_model3D || _type != ModelType.Character)
            yield break;
        if (!_weaponModelList.GetValueOrDefault(wepId))
        {
            var weapon = CharacterFactory.Hold(CharacterFactory.CreateWeapon(wepId), CharacterFactory.getMainWeaponNode(eCharaType.PLAYER, _model3D));
            _weaponModelList[wepId] = weapon;
            if (weapon is null)
                _withoutModel.Add(wepId);
        }
        // Meanwhile the player may have chosen another one.
        ChangeMainWeapon(_wepId);
    }
}

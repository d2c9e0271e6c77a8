/*
 * Shows one weapon as texts, three gauges and a model drawn into a texture. SetInfo looks the
 * weapon up and fills the labels, then builds the model under the given 3D root; OnFrame turns
 * that model and OnDestroy removes it. Subclasses change the gauge length through GaugeWidthMax.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The weapon that gets the runes: its name, rank and strengths, beside its turning model.</summary>
public class SimpleWeaponInfo : Component
{
    const int PictureSize = 256;
    const float RotAngle = 0.4f;

    [Ui] Label _weaponName, _weaponRankLabel;
    [Ui] Sprite _weaponRank;
    [Ui] WeaponStrength[] _weaponStrengths;
    [Ui] Picture _weaponModelTexture;

    CharaModelWithRenderTexture? _weaponModel;

    protected virtual int GaugeWidthMax => 135;

    public void SetInfo(CharaLvInfo lvInfo, SceneObject root3D)
    {
        // An unknown weapon id leaves the panel as it was, with no model, which is why the other
        // methods allow for null.
        if (DataManager.weapon.get(lvInfo.weaponid) is not { } weapon)
            return;
        var (band, rank) = (daWeapon.GetGaugeColor(weapon.GetParameterMax()), weapon.GetRank());
        (_weaponName.Text, _weaponRankLabel.Text) = (weapon.name, daWeapon.GetRankName(rank));
        _weaponRank.Gradient = (daWeapon.GetRankColor(rank, 1), daWeapon.GetRankColor(rank, 2));
        foreach (var (row, (category, max), value) in _weaponStrengths.Zip(WeaponStatus.StrengthsOf(weapon), [lvInfo.attackOpt, lvInfo.criticalOpt, lvInfo.guardOpt]))
        {
            row.SetCategory(category, WeaponInfo.ParamDisp.Info);
            row.SetGaugeCurrentColor(band.colorTop, band.colorBottom);
            // One band serves all three rows, so their gauges share a scale: with a band value of
            // 50 it is 135 / 50 = 2.7 per point. The cast rules out a whole-number division.
            row.SetGauge(value, max, (float)GaugeWidthMax / band.value);
            row.SetGaugeGrowth(0, 0);
            row.SetValueMax(max, isSlash: true);
            row.SetValueCurrent(value);
        }
        _weaponModel = Resources.Instantiate<CharaModelWithRenderTexture>("2D/Prefab/Headquarters/Interior/Panel_3DInteriorGoods", root3D)!;
        _weaponModel.InitData(PictureSize, PictureSize);
        _weaponModel.CreateWeaponModel(lvInfo.ModelID);
        _weaponModelTexture.Texture = _weaponModel.GetRenderTexture();
    }

    protected override void OnFrame() => _weaponModel?.Rotate(Vector3.UnitZ, RotAngle);

    /// <summary>
    /// The model hangs under the caller's 3D root, so it is destroyed here by hand.
    /// </summary>
    protected override void OnDestroy() => _weaponModel?.Object.Destroy();
}

/*
 * Shows a mission as a cell with icon, name, gauge and selection mark, and passes its id to the
 * callback when tapped. After Create, Initialize sets the callback and blanks the cell, and
 * SetMission then gives it the id. The icon follows on its own through LoadSetIconTexture.
 */
namespace Veylorn;

/// <summary>The cell of a mission for memory points. Those have no table yet, so it shows a stand-in.</summary>
public sealed class DuelGateMemoryPtMissionItem : Component
{
    const float DummyProgress = 0.3f;

    [Ui] Picture _iconTexture;
    [Ui] Label _missionName;
    [Ui] Sprite _gaugeBar;
    [Ui] SceneObject _nullBadge, _nullSelected;

    Action<int>? _selectCallback;
    int _missionId;

    /// <summary>
    /// Without a parent nothing is built and the result is null, so callers must check it.
    /// </summary>
    public static DuelGateMemoryPtMissionItem? Create(SceneObject? parent, string template = "2D/Prefab/DuelGate/DuelGateMemoryPtMissionItem") =>
        parent ? Resources.Instantiate<DuelGateMemoryPtMissionItem>(template, parent) : null;

    /// <summary>
    /// The icon is switched off here and comes on again in SetIconTexture.
    /// </summary>
    public void Initialize(Action<int>? selectCallback)
    {
        (_selectCallback, _iconTexture.Enabled, _missionName.Text, _gaugeBar.FillAmount) = (selectCallback, false, "-", 0);
        SetSelect(false);
    }

    public void SetMission(int missionId)
    {
        (_missionId, _missionName.Text) = (missionId, "【ミッション名】");
        UpdateMission();
    }

    /// <summary>
    /// The icon is set in the load's callback, so it can't be counted on when this method returns.
    /// </summary>
    public void LoadSetIconTexture(string bundleName) => AssetBundleManager.Get().LoadRequest(
        typeof(Texture), "Bundle/DuelGate", bundleName, AssetBundleManager.ePriority.Normal, (_, asset) => SetIconTexture(asset.assetObject as Texture), ignoreErr: true);

    public void UpdateMission() => (_gaugeBar.FillAmount, _nullBadge.Active) = (DummyProgress, true);
    /// <summary>
    /// The cast keeps the fraction: 3 of 10 fills 0.3, where whole numbers would give 0. A max of 0
    /// shows an empty gauge instead of dividing by it.
    /// </summary>
    public void SetGauge(int value, int max) => _gaugeBar.FillAmount = max == 0 ? 0 : (float)value / max;
    public void SetSelect(bool select) => _nullSelected.Active = select;
    public void SetIconTexture(Texture? texture) => (_iconTexture.Texture, _iconTexture.Enabled) = (texture, true);

    void OnTap() => _selectCallback?.Invoke(_missionId);
}

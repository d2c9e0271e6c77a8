namespace Veylorn;

/// <summary>The scene of the total war. Its embedded map does all that follows the choice of a target.</summary>
public sealed class SeqTotalWar : MapCommonBase
{
    [Ui] SceneObject _nullPanel, _nullHelperSelect, _nullCommonDialog, _nullPanelNotify, _nullDrama;
    [Ui] PanelV3Map _dummyV3Map;
    [Ui] CommonStatusCheck _statusCheck;

    PanelTotalWar? _panel;

    static ClientData Client => DataManager.clientData;

    protected override void OnStart()
    {
        // This is what leads back here from a battle.
        Client.Arrive(PanelV3Map.TOTALWAR_AREA_ID, PanelV3Map.TOTALWAR_PLACE_ID);
        Initialize(createBanner: true, _dummyV3Map);
        _dummyV3Map.SetV3MapDummy(Object, _mapCommon, _nullPanelNotify, null, PanelV3Map.SequenceType.TotalWar,
            _nullHelperSelect, null, _nullCommonDialog, _nullDrama, ignoreBackKey: true);
        if (DataManager.totalwar.clientData.selected_target_id is not -1 and var chosen)
            SelectTotalWarTarget(chosen);
        SoundManager.GetBgmPlayer().Play("BGM_FIELD_QX3");
    }

    public bool IsDispWindow() => _statusCheck.IsDispWindow();

    /// <summary>Whether the card box has room; the player is warned if not.</summary>
    public bool CheckCardNum() => _statusCheck.CheckCardNum();

    public void SelectTotalWarTarget(int targetID)
    {
        if (!CheckCardNum())
            return;
        DataManager.totalwar.clientData.selected_target_id = targetID;
        _dummyV3Map.ChangeSequence(PanelV3Map.SequenceType.HelperSelect, -1);
    }

    void CreatePanel()
    {
        _panel ??= PanelTotalWar.Create<PanelTotalWar>("Panel_TotalWar", _nullPanel);
        _panel.Initialize(this, _dummyV3Map.panelNotify, Client.lastTotalWarTargetInfo?.target_id ?? -1);
    }
}

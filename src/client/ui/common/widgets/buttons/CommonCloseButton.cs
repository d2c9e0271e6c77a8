namespace Veylorn;

/// <summary>A screen's close button. Its caption and its icon name the place to which it leads.</summary>
public sealed class CommonCloseButton : Component
{
    [Ui] Label _labelClose;
    [Ui] Sprite _sprite;

    protected override void OnCreate()
    {
        _labelClose.Text = DataManager.clientData.GetCloseText();
        SetSprite();
    }

    /// <summary>Brings the icon in line with the caption.</summary>
    public void SetSprite() => _sprite.SpriteName = _labelClose.Text switch
    {
        "主線" => "Com_Icon01_Home01",
        "地圖" => "Com_Icon01_Map01",
        "任務" => "Com_Icon01_Quest01",
        _ => "Com_Icon01_Back01",
    };
}

namespace Veylorn;

// What the events in the body's clips may ask. At home nobody strikes or falls.
public partial class HeadquartersCharaModel : ICharaMotionEvent
{
    CharaMotionEvent? _charaMotionEvent;
    CharaMaterial? _charaMat;

    public CharaWeaponModel WeaponModelCtrl1 { get; } = new();
    public CharaWeaponModel WeaponModelCtrl2 { get; } = new();
    public CharaModelEffectCtrl ModelEffectCtrl { get; } = new();

    public void SetWeaponNode(CharaMotionEvent motionEvent)
    {
        _charaMotionEvent = motionEvent;
        WeaponModelCtrl1.SetParentNode(motionEvent.getMainWeaponTransform());
        WeaponModelCtrl2.SetParentNode(motionEvent.getSubWeaponTransform());
    }

    /// <summary>Takes away what a motion has put into the hands.</summary>
    public void DestoryWeapons()
    {
        _charaMotionEvent?.HideAttachModel();
        _charaMotionEvent?.HideAttachModel2();
    }

    public void setCharaMotionEvent(Component motionEvent) => _charaMotionEvent = motionEvent as CharaMotionEvent;
    public SceneObject getSceneObject() => Object;
    public SceneObject getTransform() => Object;
    public SceneObject? getBodyTransform() => _charaModel;
    public CharaMaterial? getCharaMaterial() => _charaMat;
    public SceneObject? getRendererObj() => _charaMat?.getRendererObj();
}

namespace Veylorn;

// What the events in the body's clips may ask. At home nobody strikes or falls.
public partial class HeadquartersCharaModel : ICharaMotionEvent
{
    /// <summary>One more than the last kind of skill.</summary>
    const int NoSkill = 120;

    CharaMotionEvent? _charaMotionEvent;
    CharaMaterial? _charaMat;

    public CharaWeaponModel WeaponModelCtrl1 { get; } = new();
    public CharaWeaponModel WeaponModelCtrl2 { get; } = new();
    public CharaModelEffectCtrl ModelEffectCtrl { get; } = new();
    public float DeadEffectSpeed => 1;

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
    public int getSkillType() => NoSkill;
    public SceneObject getGameObject() => Object;
    public SceneObject getTransform() => Object;
    public SceneObject? getBodyTransform() => _charaModel;
    public CharaMaterial? getCharaMaterial() => _charaMat;
    public SceneObject? getRendererObj() => _charaMat?.getRendererObj();
    public bool setMotionGoTime(string name, float time) => false;
    public bool isMotionGoTime(string name) => false;
    public void ExecActionEvent() { }
    public void startFallback(float time, int type) { }
    public void startFaceFront(float time) { }
}

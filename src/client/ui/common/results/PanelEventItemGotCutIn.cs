/*
 * Builds a banner from a template, fills in its texts and leaves the movement to
 * EventItemGotCutInAnimation. Create makes the object and calls Initialize, which brings the
 * banner in at once or, with ManualOpen, hides it until BringIn is called. A tap on the barrier
 * only ends the rest. When the banner is out, CallCutInFinished tells the owner and destroys the
 * object unless ManualDestroy is set.
 */
namespace Veylorn;

/// <summary>A banner that flies by with an item that the player got.</summary>
public sealed class PanelEventItemGotCutIn : Component
{
    public const string DefaultPrefabPath = "2D/Prefab/Common/Ver3/Panel_EventItemGotCutIn";

    /// <summary>Empty texts leave the template's.</summary>
    public sealed class CreationInfo
    {
        public string PrefabPath = "", IconBundlePath = "", IconBundleName = "", Message = "", ItemNumText = "";
        /// <summary>It waits for <see cref="BringIn"/>, and stays when it has left.</summary>
        public bool ManualOpen, ManualDestroy;
        public Action? FinishCallback;

        public void SetItemText(string itemName) => Message = $"獲得了{itemName}。";
        /// <summary>
        /// 1234 becomes "1,234", and 0 stays "0".
        /// </summary>
        public void SetItemNumText(int num) => ItemNumText = $"{num:#,##0}";
    }

    CreationInfo? _creationInfo;
    SceneObjectBinder _binder;
    EventItemGotCutInAnimation? _animation;

    public static PanelEventItemGotCutIn? Create(SceneObject parent, CreationInfo info)
    {
        var panel = Templates.Create(info.PrefabPath.Length > 0 ? info.PrefabPath : DefaultPrefabPath, parent)?.Add<PanelEventItemGotCutIn>();
        panel?.Initialize(info);
        return panel;
    }

    protected override void OnCreate()
    {
        _binder = Get<SceneObjectBinder>()!;
        _animation = _binder.Require<EventItemGotCutInAnimation>("CutIn_Script");
    }

    public void Initialize(CreationInfo info)
    {
        _creationInfo = info;
        _binder.SetText("Label_Message", info.Message);
        _binder.SetText("Label_ItemNum", info.ItemNumText);
        _binder.RequireWith<Collider>("Trigger_Barrier", barrier => barrier.Clicked += OnTapFilter);
        if (info.ManualOpen)
            Object.Active = false;
        else
            BringIn();
    }

    public void BringIn()
    {
        Object.Active = true;
        // Requested only now, so a banner with ManualOpen loads no picture before it is shown.
        _binder.LoadPicture("Texture_Item", _creationInfo!.IconBundlePath, _creationInfo.IconBundleName);
        _animation?.BringIn(CallCutInFinished);
    }

    void OnTapFilter() => _animation?.Skip();

    void CallCutInFinished()
    {
        // Comes before Destroy, so the callback still finds the panel in place.
        _creationInfo!.FinishCallback?.Invoke();
        if (!_creationInfo.ManualDestroy)
            Object.Destroy();
    }
}

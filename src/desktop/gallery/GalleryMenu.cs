using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>The list at the left of the gallery, and the place where the chosen thing stands.</summary>
sealed class GalleryMenu : Component
{
    readonly List<Exhibit> _exhibits = [];
    SceneObject? _shown;
    double _lastBack;

    public void Fill(IEnumerable<Exhibit> exhibits)
    {
        var rows = Object.Find("Rows")!.Get<Grid>()!;
        var scroll = Object.GetBelow<ScrollView>()!;
        foreach (var exhibit in exhibits)
        {
            var row = Gallery.Make<CommonSelectItem>("Common/Ver3/CommonSelectItem", rows.Object);
            row.Initialize(scroll, _exhibits.Count, exhibit.Name, 300, Object, nameof(OnSelectItem));
            _exhibits.Add(exhibit);
        }
        rows.Reposition();
        scroll.ResetPosition();
    }

    public void Open(Exhibit exhibit)
    {
        _shown?.DestroyNow();
        _shown = Gallery.Open(exhibit, Object.Find("Place"));
    }

    void OnSelectItem(int index) => Open(_exhibits[index]);

    protected override void OnLate()
    {
        // Nobody else passes the key on here.
        SequenceManager.SetAndroidBack(Input.BackPressed);
        if (!Input.BackPressed)
            return;
        // Some windows wait for their screen to close them. There is none, so pressing twice does it.
        if (Time.RealNow - _lastBack < 0.5)
        {
            _shown?.DestroyNow();
            _shown = null;
        }
        _lastBack = Time.RealNow;
    }
}

using AngleSharp.Dom;
using AngleSharp.Html.Dom;

namespace Veylorn.Engine;

/// <summary>
/// Shows pages of the web, set with the game's own widgets. No scripts are run. A link that begins with "game:" leads
/// nowhere: the rest of it is a message to the game.
/// </summary>
public sealed class WebView : Component
{
    const string Command = "game:";

    /// <summary>A page that is there sooner needs no notice.</summary>
    const float SecondsUntilNotice = 0.3f;

    /// <summary>For a page with all its pictures.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(40);

    /// <param name="Steps">In the history: 1 for a new page, 0 for the same again, -1 for back, -2 for the page before that.</param>
    sealed record Trip(Task<WebPage> Page, int Steps, double Since);

    readonly record struct Visit(Uri Address, float Scrolled);

    [Ui] SceneObject _body, _notice, _bar;
    [Ui] Widget _frame, _sheet;
    [Ui] ScrollView _scroll;
    [Ui] PageLook _look;

    readonly PageLoader _loader = new();
    readonly Stack<Visit> _visits = new();
    CancellationTokenSource _leaving = new();
    Trip? _trip;
    WebPage? _page;
    PageWriter? _writer;
    Uri? _lastAsked;
    int _lastSteps;
    float _top;

    /// <summary>The frame's size for which the page has been set.</summary>
    (int Width, int Height) _setFor;

    /// <summary>A page has sent a text to the game.</summary>
    public event Action<string>? Message;

    /// <summary>A page is on its way.</summary>
    public event Action? Asked;

    /// <summary>The page of that address is there.</summary>
    public event Action<string>? Loaded;

    /// <summary>No page came, for this reason. The one before stays.</summary>
    public event Action<string>? Failed;

    /// <summary>The server answered with an error: its HTTP status, a comma and the address.</summary>
    public event Action<string>? HttpFailed;

    /// <summary>The address of the page that is shown; null before the first.</summary>
    public Uri? Address => _page?.Address;

    /// <summary>What the page calls itself; empty before the first.</summary>
    public string Title => _page?.Document.Title ?? "";

    /// <summary>The title stands above the view already, so that a page need not begin with it.</summary>
    public bool IsTitled { private get; set; }

    /// <summary>A page is on its way.</summary>
    public bool IsLoading => _trip is not null;

    public bool CanGoBack => _visits.Count > 0;

    public bool IsVisible { get => _body.Active; set => _body.Active = value; }

    public string UserAgent { set => _loader.UserAgent = value; }

    public void SetCookie(string name, string value, Uri host) => _loader.SetCookie(name, value, host);

    /// <summary>
    /// Covers a part of the screen, in pixels from the top left. When the window changes its shape, a page that reaches its edge
    /// goes with the edges, and one within a screen stays where that has made room for it.
    /// </summary>
    public void Place(int left, int top, int right, int bottom)
    {
        var units = Object.GetAbove<UiRoot>()?.PixelSize ?? 1;
        var anchors = _frame.Anchors = new();
        (anchors.Left, anchors.Right) = Tie(left, right, Screen.Width);
        (anchors.Bottom, anchors.Top) = Tie(Screen.Height - bottom, Screen.Height - top, Screen.Height);
        _frame.UpdateAnchors();

        (Anchors.Edge, Anchors.Edge) Tie(int from, int to, int all) => from <= 0 || to >= all
            ? (new(0, from * units), new(1, (to - all) * units))
            : (new(0.5f, (from - all / 2f) * units), new(0.5f, (to - all / 2f) * units));
    }

    public void Load(string address)
    {
        if (IsWeb(address))
            Go(new(address), null, steps: 1);
        else
            Failed?.Invoke($"\"{address}\" is no address of a page");
    }

    public void LoadAgain()
    {
        if (_lastAsked is { } address)
            Go(address, null, _lastSteps);
    }

    /// <summary>Again while that page is on its way: to the one before it.</summary>
    public void GoBack()
    {
        var steps = Math.Min(_trip?.Steps ?? 0, 0) - 1;
        if (_visits.Count >= -steps)
            Go(_visits.ElementAt(-steps - 1).Address, null, steps);
    }

    internal static bool IsWeb(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    void Go(Uri address, HttpContent? form, int steps)
    {
        _leaving.Cancel();
        _leaving = new();
        var end = _leaving.Token;
        (_lastAsked, _lastSteps) = (address, steps);
        _trip = new(Workers.Await(() => _loader.Load(address, form, end).WaitAsync(Patience, end)), steps, Time.RealNow);
        Asked?.Invoke();
    }

    protected internal override void OnFrame()
    {
        _notice.Active = _trip is { } trip && Time.RealNow > trip.Since + SecondsUntilNotice;
        if (_trip is { Page.IsCompleted: true } done)
        {
            _trip = null;
            Arrive(done);
        }
        else if (_page is not null && (_frame.Width, _frame.Height) != _setFor)
            Write(Scrolled);
    }

    protected internal override void OnDestroy()
    {
        _leaving.Cancel();
        _loader.Dispose();
        ReleasePictures();
    }

    void Arrive(Trip trip)
    {
        if (!trip.Page.IsCompletedSuccessfully)
        {
            Failed?.Invoke(trip.Page.Exception?.GetBaseException().Message ?? "the server gave no answer");
            return;
        }
        var page = trip.Page.Result;
        var isError = page.Status >= 400;
        if (isError)
            HttpFailed?.Invoke($"{page.Status},{page.Address}");
        if (isError && page.IsEmpty)
        {
            Failed?.Invoke($"the server answered {page.Status}");
            return;
        }
        // Whoever bought the last of the goods goes on there, and not at the top again.
        var scrolled = trip.Steps == 0 ? Scrolled : 0;
        if (trip.Steps > 0 && _page is not null)
            _visits.Push(new(_page.Address, Scrolled));
        for (var step = trip.Steps; step < 0; step++)
            scrolled = _visits.Pop().Scrolled;
        ReleasePictures();
        (_page, _lastSteps) = (page, 0);
        if (IsTitled && page.Document.QuerySelector("h1") is { } heading && heading.TextContent == Title)
            heading.Remove();
        Write(scrolled);
        if (trip.Steps > 0 && page.Address.Fragment.Length > 1)
            ScrollTo(page.Address.Fragment);
        Loaded?.Invoke(page.Address.AbsoluteUri);
    }

    void ReleasePictures()
    {
        foreach (var picture in _page?.Pictures.Values ?? [])
            picture.Release();
    }

    void Write(float scrolled)
    {
        while (_sheet.Object.Children.Count > 0)
            _sheet.Object.Children[^1].DestroyNow();
        _setFor = (_frame.Width, _frame.Height);
        _writer = new(_look, _page!, Follow);
        _sheet.SetSize(_setFor.Width, (int)_writer.Write(_sheet.Object, _setFor.Width));
        _sheet.Object.LocalX = _frame.Object.LocalX + _frame.Min.X;
        _bar.Active = true;
        Scroll(scrolled);
    }

    /// <summary>How far the page was moved up.</summary>
    float Scrolled => _top - _scroll.Panel.ClipOffset.Y;

    void Scroll(float way)
    {
        _scroll.ResetPosition();
        _top = _scroll.Panel.ClipOffset.Y;
        _scroll.MoveRelative(new(0, way, 0));
        _scroll.RestrictWithinBounds(instant: true);
    }

    void ScrollTo(string fragment)
    {
        var place = Uri.UnescapeDataString(fragment[1..]);
        if (_writer!.Places.TryGetValue(place, out var way) || place is "" or "top")
            Scroll(way);
    }

    /// <summary>The player tapped a link, a button or a box of a form.</summary>
    void Follow(IElement element)
    {
        if (element is IHtmlAnchorElement anchor)
            Follow(anchor.GetAttribute("href")?.Trim() ?? "", anchor.Href);
        else if (element is IHtmlInputElement { Type: "checkbox" or "radio" } or IHtmlOptionElement)
        {
            PageForm.Tick(element);
            Write(Scrolled);
        }
        else if (PageForm.Reset(element))
            Write(Scrolled);
        else if (PageForm.Submit(element) is var (address, body) && IsWeb(address))
            Go(new(address), body, steps: 1);
    }

    void Follow(string written, string address)
    {
        if (written.StartsWith(Command, StringComparison.OrdinalIgnoreCase))
            Message?.Invoke(written[Command.Length..]);
        else if (written.StartsWith('#'))
            ScrollTo(written);
        else if (IsWeb(address))
            Load(address);
    }
}

using AngleSharp.Dom;

namespace Veylorn.Engine;

/// <summary>A page with its pictures, ready to be shown.</summary>
/// <param name="Address">Where it came from in the end.</param>
/// <param name="Status">The server's HTTP status.</param>
/// <param name="Pictures">By address; one that could not be had is missing.</param>
sealed record WebPage(Uri Address, int Status, IDocument Document, IReadOnlyDictionary<string, Texture> Pictures)
{
    public bool IsEmpty => Document.Body is null or { ChildElementCount: 0, TextContent: "" };
}

namespace Client;

/// <summary>Something that texts name together with its icon.</summary>
public interface IWantTextIcon
{
    string GetTextAndIcon();
}

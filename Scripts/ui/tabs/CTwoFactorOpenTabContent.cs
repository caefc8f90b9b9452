namespace Client;

/// <summary>A page that shows only when its tab is open and its owner has something to show. The owner has to say so after every closing.</summary>
public class CTwoFactorOpenTabContent : CTabContent
{
    private bool isVisible;
    private bool isOpen;

    public override void Open()
    {
        isOpen = true;
        Update();
    }

    public override void Close()
    {
        isVisible = false;
        isOpen = false;
        Update();
    }

    public void SetVisible(bool isVisible)
    {
        this.isVisible = isVisible;
        Update();
    }

    private void Update()
    {
        if (isOpen && isVisible)
            base.Open();
        else
            base.Close();
    }
}
